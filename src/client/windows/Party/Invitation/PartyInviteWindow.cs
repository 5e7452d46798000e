using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The purposes for which the player can invite another one, who is shown meanwhile.</summary>
public sealed class PartyInviteWindow : SimpleMessageListWindow
{
    public const string Path = "Party/PartyInviteWindow";

    /// <summary>World units over the ground.</summary>
    private const float Reach = 1000;

    /// <summary>The window stands at the left edge, so that the other one can be seen.</summary>
    private const int Width = 480, FromMiddle = -380;

    private readonly List<Setting> m_settings = [];
    private int m_TargetCharaId, _explained = -1;

    /// <summary>Asks for a purpose, and names the other one.</summary>
    private string _question = "";

    /// <summary>The other one was near, and has to stay so. Who was found far away can be anywhere.</summary>
    private bool m_needCheckTarget;

    private PartyInviteWindow(Node root) : base(root, Texts.MES_INDEX_SP_01411, "sign_invite", WithBreaks(Texts.MES_INDEX_SP_01412), dims: false, Width)
    {
        m_convertGameMsg = false;
        root.GetBelow<WindowMotion>()!.Home = new(FromMiddle, 0, 0);
    }

    private bool TargetIsGone => Objects.getChara(GameDataSet.OBJECT_GROUP_PC, m_TargetCharaId) is not { } target
        || ((target.m_nowPos.m_value - Game.m_myPos.m_value) with { Y = 0 }).Length() > Reach;

    /// <param name="trackingId">The purpose that names the tracked quest. It comes first, and only when there is such a quest.</param>
    public void SetUp(string[] titles, int trackingId, string[] details, int targetCharaId, string targetName)
    {
        m_settings.Clear();
        m_messages.Clear();
        m_TargetCharaId = targetCharaId;
        m_optionLabel.Text = _question = WithBreaks(Texts.MES_INDEX_SP_01412.Replace("<TARGET_NAME>", ChatText.Name(targetName)));
        m_needCheckTarget = !TargetIsGone && Objects.getObject(GameDataSet.OBJECT_GROUP_PC, targetCharaId) is { } target && target.isPC();
        if (m_needCheckTarget)
        {
            Objects.setSelect(GameDataSet.OBJECT_GROUP_PC, targetCharaId, userSelect: true);
        }
        if (Game is { m_enablePartyInviteTrackingQuest: true, m_trackingQuestTitle: { Length: > 0 } quest } && Game.m_myStatus.GetTrackingQuestId() > 0
            && !Game.m_partyRecruitManager.isRecruitProcessing())
        {
            Add(new(trackingId, titles[trackingId].Replace("<TITLE>", quest), details[trackingId].Replace("<TITLE>", quest)));
        }
        for (int i = 0; i < titles.Length; i++)
        {
            if (i != trackingId)
            {
                Add(new(i, titles[i], details[i]));
            }
        }
        if (m_needCheckTarget)
        {
            Game.startEventCamera(GameDataSet.EVENTCAMERA_TYPE_APPROACH3, GameDataSet.EVENTCAMERA_ID_PC_LOOK);
            Game.m_myCameraCfgBack.m_complement = false;
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PartyInviteWindow(root)));

    protected override void Frame()
    {
        base.Frame();
        if (HoveredRow is var row && row != _explained)
        {
            _explained = row;
            m_optionLabel.Text = row >= 0 && row < m_settings.Count ? WithBreaks(m_settings[row].detail) : _question;
        }
        if (m_settings.Count > 0 && (Game.getMyHp() < 1 || Game.isMyDead() || (m_needCheckTarget && TargetIsGone)))
        {
            PressClose();
        }
    }

    protected override void OnClickedItem(int row)
    {
        base.OnClickedItem(row);
        PartyCommand.SendInvite(m_TargetCharaId, m_settings[row].id);
        PressClose();
    }

    private static string WithBreaks(string text) => text.Replace("@n", "\n");

    private void Add(Setting setting)
    {
        m_settings.Add(setting);
        m_messages.Add(WithBreaks(setting.title));
    }

    /// <summary>A purpose.</summary>
    /// <param name="id">As the server and the other client know it.</param>
    private sealed record Setting(int id, string title, string detail);
}
