using System.Diagnostics.CodeAnalysis;

namespace yxMobile;

/// <summary>The two emote frames, of which one is in use.</summary>
public sealed partial class MainScreen_LeftLogChat
{
    private LeftLogEmoteFlame m_EmoteFlame;
    private LeftLogEmoteFlame2 m_NewEmoteFlame;

    /// <summary>The frame with tabs; else the one with pages.</summary>
    public static bool UseNewEmoteUI { get; private set; } = true;

    private EmoteFlame EmoteFlame => UseNewEmoteUI ? m_NewEmoteFlame : m_EmoteFlame;

    public void SetNewEmoteUI(bool useNewEmoteUI)
    {
        if (m_mode == Mode.EMOTE)
        {
            ModeChange(Mode.EMOTE);
        }
        UseNewEmoteUI = useNewEmoteUI;
        EmoteDataUpdate();
    }

    /// <summary>Call when the character's emotes have changed.</summary>
    public void EmoteDataUpdate()
    {
        EmoteFlame.EmoteDataUpdate();
        if (UseNewEmoteUI && m_mode == Mode.EMOTE)
        {
            ModeChange(Mode.EMOTE);
        }
    }

    public void EmoteHistoryUpdate() => m_NewEmoteFlame.EmoteHistoryUpdate();

    public void ShortcutEmoteUpdate() => m_NewEmoteFlame.SetIsShortcutEmote();

    public void OnClick_Emote()
    {
        if (m_mode is not (Mode.FILTER or Mode.ENTER))
        {
            ModeChange(Mode.EMOTE);
        }
    }

    [MemberNotNull(nameof(m_EmoteFlame), nameof(m_NewEmoteFlame))]
    private void BuildEmoteFlames(Node corner)
    {
        m_NewEmoteFlame = LeftLogEmoteFlame2.Create(corner, this);
        m_EmoteFlame = LeftLogEmoteFlame.Create(corner, this);
    }

    private void FlameSet_E(bool open)
    {
        m_LogFlame.SetShown(!open || !UseNewEmoteUI);
        if (open)
        {
            EmoteFlame.Open();
            return;
        }
        EmoteFlame.Close();
        if (IsTabFocus)
        {
            ZQUIKeyNavigation.SetFocus(ChatMenu.EmotionButton);
        }
    }
}
