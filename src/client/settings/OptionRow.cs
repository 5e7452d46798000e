/*
 * Holds the table from which the settings window is built: pages in tab order, and in each page
 * the rows in the order they are drawn. A row ties an option's id to a label; kind and limits come
 * from the SaveData element with that id. OptionsView takes the rows that IsOffered lets through
 * and picks the control: a flag becomes a switch, a row with Choices a drop list, another one a
 * slider that moves by Step. A label's place in Choices is the option's value, so the third label
 * stands for 2, and reordering labels changes what a stored choice means.
 */
using Data = yxMobile.GameOptionDataSet.SaveData;

namespace yxMobile;

/// <summary>One line of the settings window.</summary>
/// <param name="Id">Of the option; its limits say how far it goes.</param>
/// <param name="Label">Of its text.</param>
/// <param name="Choices">The labels of the texts to choose from, for the values from 0 on. Without them an amount is a slider.</param>
/// <param name="Step">From value to value on a slider.</param>
internal sealed record OptionRow(int Id, string Label, string[]? Choices = null, int Step = 1)
{
    /// <summary>The pages in the order of their tabs.</summary>
    public static readonly (string Tab, OptionRow[] Rows)[] Pages =
    [
        (nameof(Texts.OPTION_TAB_SOUND),
        [
            new(Data.ID_BGM_ENABLE, nameof(Texts.OPTION_BGM_ENABLE)),
            new(Data.ID_BGM_VOLUME, nameof(Texts.OPTION_BGM_VOLUME), Step: 5),
            new(Data.ID_SE_ENABLE, nameof(Texts.OPTION_SE_ENABLE)),
            new(Data.ID_SE_VOLUME, nameof(Texts.OPTION_SE_VOLUME), Step: 5),
            new(Data.ID_SIGNAGE_VIDEO_AUDIO_ENABLE, nameof(Texts.OPTION_SIGNAGE_VIDEO_AUDIO_ENABLE)),
            new(Data.ID_SIGNAGE_VIDEO_AUDIO_VOLUME, nameof(Texts.OPTION_SIGNAGE_VIDEO_AUDIO_VOLUME), Step: 5),
        ]),
        (nameof(Texts.OPTION_TAB_PICTURE),
        [
            new(Data.ID_SCREEN_SETTING, nameof(Texts.OPTION_SCREEN_SETTING),
                Choices: [nameof(Texts.OPTION_SCREEN_SETTING_0), nameof(Texts.OPTION_SCREEN_SETTING_1), nameof(Texts.OPTION_SCREEN_SETTING_2)]),
            new(Data.ID_CHARA_CREATE_MAX, nameof(Texts.OPTION_CHARA_CREATE_MAX)),
            new(Data.ID_DISP_EQUIP_OTHER, nameof(Texts.OPTION_DISP_EQUIP_OTHER)),
            new(Data.ID_DRAW_SHADOW, nameof(Texts.OPTION_DRAW_SHADOW)),
            new(Data.ID_DISP_SILHOUETTE, nameof(Texts.OPTION_DISP_SILHOUETTE)),
            new(Data.ID_TEXTURE_FILTER_ENABLE, nameof(Texts.OPTION_TEXTURE_FILTER_ENABLE)),
            new(Data.ID_SIMPLE_MAP, nameof(Texts.OPTION_SIMPLE_MAP)),
            new(Data.ID_WEATHER_EFFECT_ENABLE, nameof(Texts.OPTION_WEATHER_EFFECT_ENABLE)),
            new(Data.ID_SKILL_EFFECT_TARGET, nameof(Texts.OPTION_SKILL_EFFECT_TARGET),
                Choices: [nameof(Texts.OPTION_SKILL_EFFECT_TARGET_0), nameof(Texts.OPTION_SKILL_EFFECT_TARGET_1),
                    nameof(Texts.OPTION_SKILL_EFFECT_TARGET_2)]),
            new(Data.ID_DISP_BUFF_ICON, nameof(Texts.OPTION_DISP_BUFF_ICON),
                Choices: [nameof(Texts.OPTION_DISP_BUFF_ICON_0), nameof(Texts.OPTION_DISP_BUFF_ICON_1), nameof(Texts.OPTION_DISP_BUFF_ICON_2)]),
            new(Data.ID_HUD_TYPE, nameof(Texts.OPTION_HUD_TYPE),
                Choices: [nameof(Texts.OPTION_HUD_TYPE_0), nameof(Texts.OPTION_HUD_TYPE_1), nameof(Texts.OPTION_HUD_TYPE_2)]),
            new(Data.ID_MINI_MAP_ON_IN_BATTLE, nameof(Texts.OPTION_MINI_MAP_ON_IN_BATTLE)),
            new(Data.ID_DISP_MAP_POS, nameof(Texts.OPTION_DISP_MAP_POS)),
            new(Data.ID_ANIMATION, nameof(Texts.OPTION_ANIMATION)),
            new(Data.ID_THUMBNAIL, nameof(Texts.OPTION_THUMBNAIL)),
        ]),
        (nameof(Texts.OPTION_TAB_NAMES),
        [
            new(Data.ID_DISP_NAME_MY_CHARA, nameof(Texts.OPTION_DISP_NAME_MY_CHARA)),
            new(Data.ID_DISP_NAME_PC, nameof(Texts.OPTION_DISP_NAME_PC)),
            new(Data.ID_DISP_NAME_MONSTER, nameof(Texts.OPTION_DISP_NAME_MONSTER)),
            new(Data.ID_DISP_NAME_NPC, nameof(Texts.OPTION_DISP_NAME_NPC)),
            new(Data.ID_DISP_NAME_PVP_OTHER_PC, nameof(Texts.OPTION_DISP_NAME_PVP_OTHER_PC)),
            new(Data.ID_DISP_NAME_PARTY_MEMBER, nameof(Texts.OPTION_DISP_NAME_PARTY_MEMBER)),
            new(Data.ID_DISP_NAME_GUILD_MEMBER, nameof(Texts.OPTION_DISP_NAME_GUILD_MEMBER),
                Choices: [nameof(Texts.OPTION_DISP_NAME_GUILD_MEMBER_0), nameof(Texts.OPTION_DISP_NAME_GUILD_MEMBER_1),
                    nameof(Texts.OPTION_DISP_NAME_GUILD_MEMBER_2)]),
            new(Data.ID_NAME_BB_SHOW_ADD_RANGE, nameof(Texts.OPTION_NAME_BB_SHOW_ADD_RANGE), Step: 100),
            new(Data.ID_DISP_AUTO_BATTLE_HP_BAR, nameof(Texts.OPTION_DISP_AUTO_BATTLE_HP_BAR)),
            new(Data.ID_DISP_NAME_ID, nameof(Texts.OPTION_DISP_NAME_ID)),
            new(Data.ID_DAMAGE_BB_PRIORITY_MY_CHARA, nameof(Texts.OPTION_DAMAGE_BB_PRIORITY_MY_CHARA)),
            new(Data.ID_DAMAGE_BB_PRIORITY_ENEMY, nameof(Texts.OPTION_DAMAGE_BB_PRIORITY_ENEMY)),
        ]),
        (nameof(Texts.OPTION_TAB_CONTROL),
        [
            new(Data.ID_CAMERA_SETTING, nameof(Texts.OPTION_CAMERA_SETTING)),
            new(Data.ID_CAMERA_PITCH_SETTING, nameof(Texts.OPTION_CAMERA_PITCH_SETTING)),
            new(Data.ID_SWIPE_CONVERT_SPEED, nameof(Texts.OPTION_SWIPE_CONVERT_SPEED), Step: 10),
            new(Data.ID_SWIPE_ADJUST_FOR_DPI, nameof(Texts.OPTION_SWIPE_ADJUST_FOR_DPI)),
            new(Data.ID_MOVE_BACK_MODE, nameof(Texts.OPTION_MOVE_BACK_MODE),
                Choices: [nameof(Texts.OPTION_MOVE_BACK_MODE_0), nameof(Texts.OPTION_MOVE_BACK_MODE_1)]),
            new(Data.ID_FPV_MODE_ENABLE, nameof(Texts.OPTION_FPV_MODE_ENABLE)),
            new(Data.ID_TOUCH_PLAYER_POPUP_MENU_ENABLE, nameof(Texts.OPTION_TOUCH_PLAYER_POPUP_MENU_ENABLE)),
            new(Data.ID_AUTO_TARGET_PLAYER_ENABLE, nameof(Texts.OPTION_AUTO_TARGET_PLAYER_ENABLE)),
            new(Data.ID_ACTION_ASSAULT_MODE, nameof(Texts.OPTION_ACTION_ASSAULT_MODE)),
            new(Data.ID_AUTO_SKILL_TYPE, nameof(Texts.OPTION_AUTO_SKILL_TYPE),
                Choices: [nameof(Texts.OPTION_AUTO_SKILL_TYPE_0), nameof(Texts.OPTION_AUTO_SKILL_TYPE_1), nameof(Texts.OPTION_AUTO_SKILL_TYPE_2)]),
        ]),
        (nameof(Texts.OPTION_TAB_PLAY),
        [
            new(Data.ID_AUTO_EQUIP_ENABLE, nameof(Texts.OPTION_AUTO_EQUIP_ENABLE)),
            new(Data.ID_AUTO_PARTY_ENABLE, nameof(Texts.OPTION_AUTO_PARTY_ENABLE)),
            new(Data.ID_AUTO_PARTY_LOGIN_POPUP_ENABLE, nameof(Texts.OPTION_AUTO_PARTY_LOGIN_POPUP_ENABLE)),
            new(Data.ID_ADVENTURE_NOTE_NOTICE, nameof(Texts.OPTION_ADVENTURE_NOTE_NOTICE)),
            new(Data.ID_OPENING_ENABLE, nameof(Texts.OPTION_OPENING_ENABLE)),
        ]),
        (nameof(Texts.OPTION_TAB_CHAT),
        [
            new(Data.ID_SHOW_CHAT_BALLOON, nameof(Texts.OPTION_SHOW_CHAT_BALLOON)),
            new(Data.ID_SEND_BALLOON_SHOW_SEC, nameof(Texts.OPTION_SEND_BALLOON_SHOW_SEC)),
            new(Data.ID_BALLOON_SHOW_EXTEND_SEC, nameof(Texts.OPTION_BALLOON_SHOW_EXTEND_SEC)),
            new(Data.ID_BALLOON_SHOW_TOP_LIST_SEC, nameof(Texts.OPTION_BALLOON_SHOW_TOP_LIST_SEC)),
            new(Data.ID_GUILD_CHAT_ALL_LOG_ENABLE, nameof(Texts.OPTION_GUILD_CHAT_ALL_LOG_ENABLE)),
        ]),
    ];

    /// <summary>False where the option would change nothing.</summary>
    public bool IsOffered => Id switch
    {
        Data.ID_SCREEN_SETTING => Device.IsPhone, // a desktop's window has the shape that the player gives it
        Data.ID_MOVE_BACK_MODE => PlayerControlData.IsFixedPadMode,
        _ => true,
    };

    /// <summary>
    /// Pages is built once and keeps only labels, so the text is looked up anew at each call. A
    /// label is the name of a member of Texts, taken with nameof: a misspelt one does not compile,
    /// and the lookup needs a message under exactly that name. For the row of ID_BGM_VOLUME, the
    /// string OPTION_BGM_VOLUME is what getGameMessageFromLabel gets. Tab names and Choices are
    /// labels too, but have no property like this one; OptionsView turns them into texts with the
    /// same call when it makes the tabs and drop lists.
    /// </summary>
    public string Text => Util.getGameMessageFromLabel(Label);
}
