namespace QuestRoadMap;

/// <summary>The reward of a chapter.</summary>
public sealed partial class QuestRoadMapControl
{
    /// <summary>Seconds for which the screen waits for the reward.</summary>
    public const float TIMEOUT_TIME = 30;

    private const int NoAnswerYet = 99, TooLate = -3;

    public void TapGetPrizeButton() => TapGetPrizeButton(force: false);

    /// <param name="force">Right after the end of the chapter.</param>
    public void TapGetPrizeButton(bool force)
    {
        if (m_task == Task.ShowChapterList)
        {
            TapCloseButtonOnChapterList();
        }
        if (!force && m_task != Task.Main)
        {
            return;
        }
        m_isAfterClearEffect = force;
        _waiting.Active = true;
        ChangeTask(Task.GetPrize);
        (m_ctask, m_workf) = (0, 0);
        ShowModal();
        Game.setQuestPrizeResult(new(NoAnswerYet, m_currentChapterId, ""));
        Requests.clientQuestChapterRewardRequest(m_currentChapterId);
    }

    public void TapGetPrizeDialog() => ClosePrize(_prize);

    public void TapGetPrizeErrorDialog() => ClosePrize(_prizeError);

    private static string Listed(GameDataSet.QuestPrizeResult result, string message) => string.Join('\n', result.m_prizeList.Select(prize =>
        message.Replace("<ITEM>", prize.Key).Replace("<NUM>", $"{prize.Value}")));

    private void ProceedPrize()
    {
        if (m_ctask != 0 || Game.m_questPrizeResult is not { } result)
        {
            return;
        }
        bool waits = result.m_result == NoAnswerYet;
        if (waits && m_workf < TIMEOUT_TIME)
        {
            return;
        }
        m_ctask = 1;
        _waiting.Active = false;
        _clear.Active = false;
        if (result.m_result is 0 or TooLate)
        {
            _prizeButton.SetShown(false);
            _prizeHint.SetShown(false);
        }
        if (result.m_result == 0)
        {
            (_prizeTitle.Text, _prizeBody.Text) = (FormatTextCodeToUICode.ConvertToUICode(result.m_msg), Listed(result, Texts.ROADMAP_PRIZE_ITEM));
            Pop(_prize, OpenTime);
        }
        else
        {
            _prizeErrorText.Text = waits ? Texts.ROADMAP_NO_ANSWER
                : FormatTextCodeToUICode.ConvertToUICode(Listed(result, Texts.ROADMAP_PRIZE_NOT_RECEIVED) + result.m_msg);
            Pop(_prizeError, OpenTime);
        }
    }

    private void ClosePrize(Node dialog)
    {
        if (m_task != Task.GetPrize)
        {
            return; // a second click while it shrinks
        }
        Shrink(dialog, CloseTime);
        HideModal();
        _clear.Active = false;
        PlayNewChapter();
    }
}
