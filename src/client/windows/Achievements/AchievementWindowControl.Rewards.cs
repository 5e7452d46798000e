using static yxMobile.CAchievementWindow;

namespace yxMobile;

/// <summary>Taking a reward: its details, the request, and what came of it.</summary>
public sealed partial class AchievementWindowControl
{
    // Answers of the server
    private const int COMMAND_RESULT_OK = 0, COMMAND_RESULT_POINT_REQUEST_OVER = -4, COMMAND_RESULT_ITEM_REQUEST_OVER = -5;

    private DialogWindow? m_dialogWindow;

    /// <summary>Whose reward the details offer; -1 for none.</summary>
    private int m_rewardAchievementId = -1;

    /// <summary>The list must be built again when the player comes back to it.</summary>
    private bool m_reLoadFlag;

    private DialogWindow Dialog => m_dialogWindow ??= OpenDialog();

    /// <summary>The button of a row.</summary>
    public void OnClickRewardButton(int rowIndex)
    {
        if (m_achievementDataList.ElementAtOrDefault(rowIndex) is not { } entry)
        {
            Log.Debug($"[AchievementWindowControl::OnClickRewardButton] length={m_achievementDataList.Count}::index={rowIndex}");
            return;
        }
        m_lastAchievementId = entry.m_achievementId;
        bool isBusy = m_achievementInfo.Node.Active || m_popupRoot.Children.Any(static popup => popup.Active);
        if (entry.m_status == AchievementStatus.ACHIEVE && !isBusy)
        {
            openRewardConfirmDialog(entry.m_achievementId);
        }
    }

    /// <summary>The details are the question, their button is the answer.</summary>
    public void openRewardConfirmDialog(int achievementId)
    {
        if (getAchievementData(achievementId) is { } entry)
        {
            m_rewardAchievementId = achievementId;
            ShowDetails(entry);
        }
    }

    public void sendAchievementRewardRequest()
    {
        ShowPage(m_itemListObj);
        Requests.clientAchievementRewardRequest(m_rewardAchievementId);
        Dialog.open(OnRewardFinished, Texts.MES_INDEX_ACHIEVEMENT_REWARD_WAIT, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: true);
    }

    public void recvAchievementRewardResult(BinaryAdapter body)
    {
        int result = body.readInt32(), achievementId = body.readInt32();
        m_reLoadFlag = result == COMMAND_RESULT_OK;
        if (result != COMMAND_RESULT_OK)
        {
            string text = result is COMMAND_RESULT_POINT_REQUEST_OVER or COMMAND_RESULT_ITEM_REQUEST_OVER
                ? Texts.MES_INDEX_ACHIEVEMENT_REWARD_REQUEST_ERR : Texts.MES_INDEX_ACHIEVEMENT_REWARD_ERR;
            Dialog.resetLoadingWait($"{text}({result})");
            return;
        }
        Dialog.close();
        if (getAchievementData(achievementId) is { } entry)
        {
            ShowPage(m_achievementReward);
            m_achievementReward.setRewardInfo(entry);
            acceptRewardNum++;
        }
    }

    private DialogWindow OpenDialog()
    {
        DialogWindow dialog = Popups.Open<DialogWindow>(m_popupRoot, DialogWindow.Path, Sizes.WindowDepth);
        dialog.close(); // it shows with its first message
        return dialog;
    }

    /// <summary>The message was closed, or nobody has answered.</summary>
    private void OnRewardFinished(DialogWindow.Status status)
    {
        if (m_reLoadFlag)
        {
            m_reLoadFlag = false;
            makeItem();
        }
    }
}
