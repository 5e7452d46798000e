/*
 * Shows a character's words: one chat balloon, made for the first line and reused for later ones,
 * and an action balloon for each action. Both hang from _top, so they rise when rows are added
 * below. Calls that adjust the chat balloon do nothing until StartChatBalloon has made it.
 * LateFrame runs ShowSpeaker, which picks the name on an open balloon.
 */
namespace gameMainParts;

/// <summary>What a character says, and the names of its actions.</summary>
public sealed partial class CharacterNameBB
{
    private ChatBalloon? m_chatBalloonBase;
    private Node? m_actionBalloonList;
    private string m_name = "", m_platformViewId = "";

    private static ActionBalloon2DList? m_actionBalloon2DList => ZQUITools.FindComponent<ActionBalloon2DList>(nameof(ActionBalloon2DList));

    /// <summary>False hides balloons and feelings for a while; they run on.</summary>
    public bool ShowsWords
    {
        // Scaling _top leaves the Active flags alone, so isSeeChatBalloon can still be true. The
        // cast bar, target hint and party marks hang there too and vanish with the words.
        set => _top.LocalScale = new(value ? 1 : 0);
    }

    public void StartChatBalloon(string name, Colour nameColor, string guildName, Colour guildNameColor, string text, Colour textColor, Colour bgColor,
        bool bFlip, string platformViewId)
    {
        (m_name, m_platformViewId) = (name, platformViewId);
        m_chatBalloonBase ??= new(_top);
        m_chatBalloonBase.Node.Active = true;
        m_chatBalloonBase.Say(text, textColor, bgColor, bFlip);
        m_chatBalloonBase.Sign(name, nameColor, guildName, guildNameColor);
    }

    public void SetEnableChatBalloon(bool enable) => m_chatBalloonBase?.Node.Active = enable;

    /// <param name="ofsY">Downward.</param>
    public void SetChatBalloonOffsetY(float ofsY) =>
        m_chatBalloonBase?.Node.LocalPosition = new(0, MainCameraUtil.isEnableOculusRift() ? -40 - 0.5f * ofsY : -ofsY, 0);

    /// <summary>
    /// Measured from _top to the frame's upper edge: a frame 50 high, moved down by 10, gives 40.
    /// </summary>
    public float GetChatBalloonHeight() => m_chatBalloonBase is { Node.Active: true } balloon ? balloon.Node.LocalPosition.Y + balloon.Frame.Height : 0;

    public void SetChatBalloonShowName(bool showName, bool showGroupName)
    {
        m_chatBalloonBase?.Speaker.Label.Enabled = showName;
        m_chatBalloonBase?.Guild.Label.Enabled = showGroupName;
    }

    public bool isSeeChatBalloon() => m_chatBalloonBase is { Node.Active: true } && IsRendered;

    /// <summary>It is repeated on the main screen when the board is out of sight.</summary>
    public void StartActionBalloon(string actionName, string prefix, string charaName, bool typeFrom, int effectType)
    {
        const float Y = 52;
        m_actionBalloonList ??= _top.Add("ActionBalloons", 0, Y);
        ActionBalloon.Create(m_actionBalloonList, TextDepth).Init(actionName, prefix, charaName, typeFrom, effectType);
        // IsRendered dates from the last LateFrame and is false before the first, so a new board's
        // action also goes to the main screen.
        if (!IsRendered)
        {
            m_actionBalloon2DList?.StartActionBalloon(actionName, prefix, charaName, typeFrom, effectType);
        }
    }

    public void SetActionBalloonShowName(bool showName) => m_actionBalloon2DList?.SetActionBalloonShowName(showName);

    private void ShowSpeaker()
    {
        // Written anew each frame, so a change of the flag reaches an open balloon. Other groups
        // keep the name that Sign wrote.
        if (CharacterGroupId == GameDataSet.OBJECT_GROUP_PC && m_chatBalloonBase is { Node.Active: true } balloon)
        {
            balloon.Speaker.Text = Attacks.isShowPlayerViewId ? m_platformViewId : m_name;
        }
    }
}
