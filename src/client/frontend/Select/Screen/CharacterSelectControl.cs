using static yxMobile.CharacterListManager;

namespace yxMobile;

/// <summary>The screen on which players choose a character. It keeps nothing of the game: the mode tells it what to show and hears every tap.</summary>
public sealed partial class CharacterSelectControl : BaseFrameBehaviour
{
    private const int SlotTop = 92, SlotGap = 18;

    /// <summary>Room for the slots, above the buttons.</summary>
    private const int SlotRoom = 540;

    private readonly List<CharaSlotBar> m_charaSlotBars = [];

    /// <summary>Null in a picture of the screen alone.</summary>
    public ModeCharaSel2? m_cs2;

    public required Node m_slots, m_choice, m_waiting;
    public required Label m_serverName, m_serverStatus;
    public required Sprite m_serverLight;
    public required Button m_startButton, m_deleteButton;

    public override bool CheckFocus() => Node.Get<FocusScope>()!.IsTop && m_cs2 is { m_mode: ModeCharaSel2.CHRSEL_MODE.SELECT };

    /// <summary>Shows the characters, and behind them the way to a new one while there is room.</summary>
    public void SetCharacters(CharaSelOne[] characters, int slots, int chosen)
    {
        foreach (CharaSlotBar old in m_charaSlotBars)
        {
            old.Node.Active = false; // it would be drawn once more, under the new ones
            Scene.Destroy(old.Node);
        }
        m_charaSlotBars.Clear();
        int count = characters.Length + (characters.Length < slots ? 1 : 0);
        int height = Math.Min(CharaSlotBar.Height, count > 0 ? SlotRoom / count - SlotGap : 0);
        for (int i = 0; i < count; i++)
        {
            float y = -SlotTop - height / 2f - i * (height + SlotGap);
            m_charaSlotBars.Add(CharaSlotBar.Add(m_slots, i, i < characters.Length ? characters[i] : null, Sizes.ScreenEdgePage + CharaSlotBar.Width / 2f, y, height, this));
        }
        Choose(chosen, chosen < characters.Length);
        if (count > 0)
        {
            Node.Get<FocusScope>()!.First = m_charaSlotBars[Math.Clamp(chosen, 0, count - 1)].Node;
        }
    }

    public void Choose(int index, bool isCharacter)
    {
        foreach (CharaSlotBar bar in m_charaSlotBars)
        {
            bar.Choose(bar.m_menuIndex == index);
        }
        m_deleteButton.Node.Active = isCharacter;
    }

    public void SetStartButtonLabel(string text) => m_startButton.SetText(text);

    /// <param name="condition">One of the state constants of a server.</param>
    public void SetServerButtonInfo(string name, int condition)
    {
        (string text, Colour colour) = condition switch
        {
            ServerStateGetter.ServerInfo.SVINFO_STATE_FINE => (Util.getGameMessage(1902), Tones.OnInk.Good),
            ServerStateGetter.ServerInfo.SVINFO_STATE_CONGESTION1 or ServerStateGetter.ServerInfo.SVINFO_STATE_CONGESTION2 => (Util.getGameMessage(1903), Tones.OnInk.Bad),
            ServerStateGetter.ServerInfo.SVINFO_STATE_MAINTENANCE => (Util.getGameMessage(1942), Tones.OnInk.Disabled),
            _ => ("", Tones.OnInk.Second),
        };
        (m_serverName.Text, m_serverStatus.Text, m_serverStatus.Colour) = (name, text, colour);
        m_serverLight.Colour = text.Length > 0 ? colour : Colour.Clear;
        m_serverLight.Node.LocalPosition = m_serverStatus.Node.LocalPosition - new Vector3(m_serverStatus.PrintedSize.X + Sizes.Base, 0, 0);
    }

    /// <summary>While the game waits for the server there is nothing to press.</summary>
    public void Wait(bool wait)
    {
        m_choice.Active = !wait;
        m_waiting.Active = wait;
    }

    public void TapCharacterSlotBar(int index) => m_cs2?.TapCharacterSlotBar(index, true);

    /// <summary>With keys and pads the focus has chosen it already: a press begins.</summary>
    public void OnClickSlot(int index)
    {
        if (EventCamera.Scheme == Scheme.Controller && m_cs2?.SelectedIndex == index)
        {
            TapStartButton();
        }
        else
        {
            TapCharacterSlotBar(index);
        }
    }

    public void TapStartButton() => m_cs2?.TapStartButton();

    public void TapDelete() => m_cs2?.TapDelete();

    public void TapOption() => m_cs2?.TapOption();

    public void TapExit() => m_cs2?.TapExit();

    private void Turn(Vector2 move) => Node.Get<FigureStage>()!.Turn(move.X * (UiRoot.Current?.PixelSize ?? 1));
}
