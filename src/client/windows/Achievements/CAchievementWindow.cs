/*
 * Keeps the player's achievements as the server's messages deliver them, and opens the window that
 * shows them. A list message is parsed entry by entry through ReadAchievement and replaces the
 * stored list as a whole. Reward results go straight to the view and are dropped when there is
 * none.
 */
namespace yxMobile;

/// <summary>What the player has achieved. The server sends the list with every change, also while the window is closed.</summary>
public sealed partial class CAchievementWindow() : WindowLayer<AchievementWindowControl>(GameDataSet.CTRLMODE_ACHIEVEMENT_WINDOW, "AchievementWindow")
{
    /// <summary>How the window opens.</summary>
    public const int ACHIEVEMENT_MODE_NORMAL = 0, ACHIEVEMENT_MODE_TUTORIAL = 1;

    /// <summary>In the server's order.</summary>
    public List<AchievementData> m_achievementDataList { get; } = [];

    /// <summary>The game has achievements.</summary>
    public static bool isEnableAchievement() => true;

    public void initialize() => m_achievementDataList.Clear();

    public void recvAchievementList(BinaryAdapter body)
    {
        // A null from ReadList leaves the old entries in place, since clearing comes only after
        // this check.
        if (body.ReadList(body.readInt16(), ReadAchievement) is not { } list)
        {
            return;
        }
        initialize();
        // OfType drops the nulls that ReadAchievement returns, so an index in this list can differ
        // from the position in the message.
        m_achievementDataList.AddRange(list.OfType<AchievementData>());
    }

    public void recvAchievementRewardResult(BinaryAdapter body) => View?.recvAchievementRewardResult(body);

    public override bool keyEventProceed(MultiKeyInput mkeyInput) => true;

    public void BackToMenu() => Back();

    public override void closeLayer()
    {
        // Asked before the base closes the layer, while the view can still be read; without a view
        // nothing is sent.
        if (View is { acceptRewardNum: > 0 })
        {
            Requests.clientAchievementAcceptRewardRequest();
        }
        base.closeLayer();
    }

    /// <param name="param">One of the modes.</param>
    protected override AchievementWindowControl Open(int param)
    {
        AchievementWindowControl view = OpenTemplate(AchievementWindowControl.Path);
        view.initialize(isTutorial: param == ACHIEVEMENT_MODE_TUTORIAL);
        view.makeItem();
        return view;
    }

    /// <returns>Null for one that the server has left out.</returns>
    private static AchievementData? ReadAchievement(BinaryAdapter body)
    {
        // The initializers below run as written, and each read moves on through the message, so
        // their order is the message's order. After an id of -1 nothing more is read for that
        // entry.
        int id = body.readInt32();
        return id == -1 ? null : new()
        {
            m_achievementId = id,
            m_title = body.readStringS(),
            m_category = body.readInt32(),
            m_description = body.readStringS().Replace("@n", "\n"),
            m_hint = body.readStringS().Replace("@n", "\n"),
            m_rewardItemList = body.ReadList(body.readInt16(), static item => new RewardItemData(item.readStringS(), item.readInt16())) ?? [],
            m_rewardPoint = body.readInt16(),
            m_status = (AchievementStatus)body.readInt8(),
            m_progressMax = body.readInt16(),
            m_progressNum = body.readInt16(),
        };
    }
}
