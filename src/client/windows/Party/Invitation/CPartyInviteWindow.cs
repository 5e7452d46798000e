namespace yxMobile;

/// <summary>Invites one player, with a purpose.</summary>
public sealed class CPartyInviteWindow() : WindowLayer<PartyInviteWindow>(GameDataSet.CTRLMODE_PARTY_INVITE_WINDOW, "PartyInviteWindow")
{
    /// <summary>The purpose that names the player's tracked quest.</summary>
    private const int TrackedQuest = 4;

    private static readonly int[] s_titles = [1381, 1382, 1383, 1384, 1393], s_details = [1385, 1386, 1387, 1388, 1394];

    private string _name = "";

    /// <summary>Whom to invite.</summary>
    public int m_TargetCharaId { get; private set; }

    /// <summary>The opener calls it before.</summary>
    public void SetTargetCharacterId(int characterId, string name) => (m_TargetCharaId, _name) = (characterId, name);

    public void cleanup() => closeLayer();

    /// <returns>A purpose as the one who is invited reads it; empty for an unknown number.</returns>
    public string getPartyInviteMsg(int msgId) =>
        msgId >= 0 && msgId < s_titles.Length ? $"<{Util.getGameMessage(s_titles[msgId])}>@n{Util.getGameMessage(s_details[msgId])}" : "";

    public override bool isReturnMenu() => false;

    /// <summary>Keys turn the camera around the one who is invited.</summary>
    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        if (isOpenLayer())
        {
            Game.cameraRoundControl(mkeyInput);
        }
        return isOpenLayer();
    }

    protected override PartyInviteWindow Open(int param)
    {
        PartyInviteWindow view = OpenTemplate(PartyInviteWindow.Path);
        string[] titles = Array.ConvertAll(s_titles, Util.getGameMessage), details = Array.ConvertAll(s_details, Util.getGameMessage);
        view.SetUp(titles, TrackedQuest, details, m_TargetCharaId, _name);
        return view;
    }

    protected override void Closed() => Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_PC_LOOK);
}
