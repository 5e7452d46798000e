/*
 * Gives each action in the gacha windows a fixed number from 1 to 29, without gaps.
 */
namespace yxMobile;

/// <summary>What players do in the windows of the gacha, as the log of their actions writes it.</summary>
public static class ItemGachaActionLog
{
    /// <summary>
    /// The values are written out so that reordering the lines changes nothing. An existing number
    /// must keep its meaning, or entries logged earlier would read as another action; a new action
    /// can take 30.
    /// </summary>
    public enum ActionType
    {
        MENU_NEW_DRESSUP_GACHA = 1,
        MENU_GACHA_LIST = 2,
        MENU_SPECIAL_GACHA = 3,
        MENU_RARE_LOTTERY = 4,
        MENU_LOTTERY = 5,
        MENU_SPECIAL_SHOP = 6,
        MENU_FERNHO_SHOP = 7,
        MENU_GLIMMARK_EXCHANGE = 8,
        BTN_POINT_BUY = 9,
        CONFIRM_POINT_BUY = 10,
        BANNER_CLICK = 11,
        /// <summary>
        /// Plays that also have a POINT form come in pairs, the POINT form one higher: 12 and 13,
        /// or 26 and 27.
        /// </summary>
        BTN_GACHA_PLAY_ONE = 12,
        BTN_GACHA_PLAY_POINT_ONE = 13,
        BTN_GACHA_PLAY_BULK11 = 14,
        BTN_GACHA_PLAY_POINT_BULK11 = 15,
        BTN_GACHA_PLAY_BULK10 = 16,
        BTN_GACHA_PLAY_POINT_BULK10 = 17,
        BTN_GACHA_PLAY_FREE = 18,
        BTN_GACHA_PLAY_FIRST_FREE = 19,
        BTN_GACHA_PLAY_RARE_LOTTERY = 20,
        BTN_GACHA_PLAY_LOTTERY = 21,
        ENABLE_GACHA_PLAY_RESULT = 22,
        ENABLE_BONUS_GET_ITEM_RESULT = 23,
        LINEUP_PRIZE_CLICK = 24,
        OPEN_ITEM_INFO_DLG = 25,
        BTN_GACHA_PLAY_SECOND_HALF = 26,
        BTN_GACHA_PLAY_POINT_SECOND_HALF = 27,
        BTN_GACHA_PLAY_GACHA_POINT = 28,
        BTN_GACHA_PLAY_POINT_GACHA_POINT = 29
    }
}
