/*
 * Gathers the icons for the answer buttons in one object, which the component passes to its
 * template as a single field.
 */
import chatbox from '@icons/chatbox-ellipses-outline.svg';
import gift from '@icons/gift-outline.svg';
import image from '@icons/image-outline.svg';
import mic from '@icons/mic.svg';
import micOutline from '@icons/mic-outline.svg';
import reader from '@icons/reader-outline.svg';
import stop from '@icons/stop.svg';
import swap from '@icons/swap-horizontal-outline.svg';
import time from '@icons/time-outline.svg';
import toggle from '@icons/toggle-outline.svg';
import bot from '@theme/icons/bot.svg';
import keyboard from '@theme/icons/keyboard.svg';

/**
 * These keys are the names by which the template reaches the icons.
 */
export const icons = { bot, chatbox, gift, image, keyboard, mic, micOutline, reader, stop, swap, time, toggle };
