using System.Runtime.CompilerServices;
using Data = yxMobile.GameOptionDataSet.SaveData;

namespace yxMobile;

/// <summary>One line of the settings window. Its texts have the option's name in the text table.</summary>
/// <param name="Id">Of the option; its limits say how far it goes.</param>
/// <param name="Choices">Above 0 there are so many texts to choose from.</param>
/// <param name="Step">From value to value on a slider.</param>
/// <param name="Name">As the option is written here.</param>
internal sealed record OptionRow(int Id, int Choices = 0, int Step = 1, [CallerArgumentExpression(nameof(Id))] string Name = "")
{
    /// <summary>The pages in the order of their tabs.</summary>
    public static readonly (string Tab, OptionRow[] Rows)[] Pages =
    [
        (nameof(Texts.OPTION_TAB_SOUND),
        [
            new(Data.ID_BGM_ENABLE),
            new(Data.ID_BGM_VOLUME, Step: 5),
            new(Data.ID_SE_ENABLE),
            new(Data.ID_SE_VOLUME, Step: 5),
            new(Data.ID_SIGNAGE_VIDEO_AUDIO_ENABLE),
            new(Data.ID_SIGNAGE_VIDEO_AUDIO_VOLUME, Step: 5),
        ]),
        (nameof(Texts.OPTION_TAB_PICTURE),
        [
            new(Data.ID_SCREEN_SETTING, 3),
            new(Data.ID_CHARA_CREATE_MAX),
            new(Data.ID_DISP_EQUIP_OTHER),
            new(Data.ID_DRAW_SHADOW),
            new(Data.ID_DISP_SILHOUETTE),
            new(Data.ID_TEXTURE_FILTER_ENABLE),
            new(Data.ID_SIMPLE_MAP),
            new(Data.ID_WEATHER_EFFECT_ENABLE),
            new(Data.ID_SKILL_EFFECT_TARGET, 3),
            new(Data.ID_DISP_BUFF_ICON, 3),
            new(Data.ID_HUD_TYPE, 3),
            new(Data.ID_MINI_MAP_ON_IN_BATTLE),
            new(Data.ID_DISP_MAP_POS),
            new(Data.ID_ANIMATION),
            new(Data.ID_THUMBNAIL),
        ]),
        (nameof(Texts.OPTION_TAB_NAMES),
        [
            new(Data.ID_DISP_NAME_MY_CHARA),
            new(Data.ID_DISP_NAME_PC),
            new(Data.ID_DISP_NAME_MONSTER),
            new(Data.ID_DISP_NAME_NPC),
            new(Data.ID_DISP_NAME_PVP_OTHER_PC),
            new(Data.ID_DISP_NAME_PARTY_MEMBER),
            new(Data.ID_DISP_NAME_GUILD_MEMBER, 3),
            new(Data.ID_NAME_BB_SHOW_ADD_RANGE, Step: 100),
            new(Data.ID_DISP_AUTO_BATTLE_HP_BAR),
            new(Data.ID_DISP_NAME_ID),
            new(Data.ID_DAMAGE_BB_PRIORITY_MY_CHARA),
            new(Data.ID_DAMAGE_BB_PRIORITY_ENEMY),
        ]),
        (nameof(Texts.OPTION_TAB_CONTROL),
        [
            new(Data.ID_CAMERA_SETTING),
            new(Data.ID_CAMERA_PITCH_SETTING),
            new(Data.ID_SWIPE_CONVERT_SPEED, Step: 10),
            new(Data.ID_SWIPE_ADJUST_FOR_DPI),
            new(Data.ID_MOVE_BACK_MODE, 2),
            new(Data.ID_FPV_MODE_ENABLE),
            new(Data.ID_TOUCH_PLAYER_POPUP_MENU_ENABLE),
            new(Data.ID_AUTO_TARGET_PLAYER_ENABLE),
            new(Data.ID_ACTION_ASSAULT_MODE),
            new(Data.ID_AUTO_SKILL_TYPE, 3),
        ]),
        (nameof(Texts.OPTION_TAB_PLAY),
        [
            new(Data.ID_AUTO_EQUIP_ENABLE),
            new(Data.ID_AUTO_PARTY_ENABLE),
            new(Data.ID_AUTO_PARTY_LOGIN_POPUP_ENABLE),
            new(Data.ID_ADVENTURE_NOTE_NOTICE),
            new(Data.ID_OPENING_ENABLE),
        ]),
        (nameof(Texts.OPTION_TAB_CHAT),
        [
            new(Data.ID_SHOW_CHAT_BALLOON),
            new(Data.ID_SEND_BALLOON_SHOW_SEC),
            new(Data.ID_BALLOON_SHOW_EXTEND_SEC),
            new(Data.ID_BALLOON_SHOW_TOP_LIST_SEC),
            new(Data.ID_GUILD_CHAT_ALL_LOG_ENABLE),
        ]),
    ];

    /// <summary>False where the option would change nothing.</summary>
    public bool IsOffered => Id switch
    {
        Data.ID_SCREEN_SETTING => Device.IsPhone, // a desktop's window has the shape that the player gives it
        Data.ID_MOVE_BACK_MODE => PlayerControlData.IsFixedPadMode,
        _ => true,
    };

    public string Text => Util.getGameMessageFromLabel(Label);

    /// <summary>That of Data.ID_BGM_VOLUME is OPTION_BGM_VOLUME.</summary>
    private string Label => Name.Replace("Data.ID", "OPTION");

    public string ChoiceText(int choice) => Util.getGameMessageFromLabel($"{Label}_{choice}");
}
