/*
 * Fetches the reward of the shown chapter and tells the player the outcome. TapGetPrizeButton
 * marks the result as unanswered, sends the request and enters Task.GetPrize; ProceedPrize then
 * looks each frame for an answer and opens the window of the prizes or of the error. Closing
 * either goes on to the next chapter or back to the map, depending on the task before.
 */
namespace QuestRoadMap;

/// <summary>The reward of a chapter.</summary>
public sealed partial class QuestRoadMapControl
{
    /// <summary>
    /// NoAnswerYet is the client's own mark for a request under way; TooLate takes the button away
    /// just as success does.
    /// </summary>
    private const int NoAnswerYet = 99, TooLate = -3;

    private readonly AnswerWait _prizeAnswer = new();

    public void TapGetPrizeButton() => TapGetPrizeButton(force: false);

    /// <param name="force">Right after the end of the chapter.</param>
    public void TapGetPrizeButton(bool force)
    {
        // Closing the list sets Task.Main, so the check below passes and m_taskOld will be Main.
        if (m_task == Task.ShowChapterList)
        {
            TapCloseButtonOnChapterList();
        }
        if (!force && m_task != Task.Main)
        {
            return;
        }
        _waiting.Active = true;
        ChangeTask(Task.GetPrize);
        ShowModal();
        // This must come before the request, or ProceedPrize could take the answer to an earlier
        // one for the new one.
        Game.setQuestPrizeResult(new(NoAnswerYet, m_currentChapterId, ""));
        Requests.clientQuestChapterRewardRequest(m_currentChapterId);
        _prizeAnswer.Begin(late: () => ShowPrizeError(Texts.ROADMAP_NO_ANSWER));
    }

    public void TapGetPrizeDialog() => ClosePrize(_prize);

    public void TapGetPrizeErrorDialog() => ClosePrize(_prizeError);

    /// <summary>A line for each prize.</summary>
    private static string ListOf(GameDataSet.QuestPrizeResult result, string line) =>
        string.Join('\n', result.m_prizeList.Select(prize => line.Replace("<ITEM>", prize.Key).Replace("<NUM>", $"{prize.Value}")));

    private void ProceedPrize()
    {
        if (!_prizeAnswer.IsOn || Game.m_questPrizeResult is not { m_result: not NoAnswerYet } result)
        {
            return;
        }
        // Ends the wait first, so that the answer is handled once and the message for lateness
        // does not follow it.
        _prizeAnswer.End();
        if (result.m_result is 0 or TooLate)
        {
            _prizeButton.SetShown(false);
            _prizeHint.SetShown(false);
        }
        if (result.m_result == 0)
        {
            EndPrizeWait();
            _prizeTitle.Text = FormatTextCodeToUICode.ConvertToUICode(result.m_msg);
            _prizes.Text = ListOf(result, Texts.ROADMAP_PRIZE_ITEM);
            Pop(_prize, OpenTime);
        }
        else
        {
            ShowPrizeError(FormatTextCodeToUICode.ConvertToUICode(ListOf(result, Texts.ROADMAP_PRIZE_NOT_RECEIVED) + result.m_msg));
        }
    }

    private void ShowPrizeError(string message)
    {
        EndPrizeWait();
        _prizeErrorText.Text = message;
        Pop(_prizeError, OpenTime);
    }

    /// <summary>
    /// The plaque of the cleared chapter may still stand behind when the request was forced, so it
    /// goes too.
    /// </summary>
    private void EndPrizeWait() => _waiting.Active = _clear.Active = false;

    private void ClosePrize(Node dialog)
    {
        if (m_task != Task.GetPrize)
        {
            return; // a second click while it shrinks
        }
        Shrink(dialog, CloseTime);
        HideModal();
        // The request came from the end of a chapter, so the story goes on from there; after a
        // click on the button the map simply returns.
        if (m_taskOld == Task.Effect_ClearChapter)
        {
            PlayNewChapter();
        }
        else
        {
            ChangeTask(Task.Main);
        }
    }
}
