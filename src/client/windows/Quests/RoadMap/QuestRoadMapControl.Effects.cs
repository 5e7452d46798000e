/*
 * Plays the effects at the end of a chapter and at the start of the next, and holds the small
 * tweens that the other windows use too. PlayClearChapter shows the plaque; ProceedClearChapter,
 * called each frame, then either asks for the reward or goes on to PlayNewChapter. That wipes to
 * the next chapter, after which PlayNewChapterEffect may run, or returns to Main.
 */
namespace QuestRoadMap;

/// <summary>The end of a chapter, and the beginning of the next.</summary>
public sealed partial class QuestRoadMapControl
{
    /// <summary>Seconds for which the end of a chapter shows: with a reward, until that is fetched.</summary>
    private const float ClearTime = 5, ClearTimeWithReward = 3, NewChapterTime = 4.5f;

    private const float Dim = 0.5f, LeavingScale = 1.3f;

    private string ChapterTitle => $"{_preName.Text} {_chapterName.Text}";

    private void PlayClearChapter()
    {
        ChangeTask(Task.Effect_ClearChapter);
        Sounds.PlaySE(PlaySE_ID.QuestClearChapter);
        _clearName.Text = ChapterTitle;
        Pop(_clear, Times.Reward);
        ShowModal();
    }

    private void ProceedClearChapter()
    {
        // For 3 seconds the plaque only shows. Then a claimable reward is requested at once;
        // without one the plaque stays until 5 seconds have passed.
        if (m_workf <= ClearTimeWithReward)
        {
            return;
        }
        if (Shown?.m_rewardAccept == SelectChapterItem.Claimable)
        {
            TapGetPrizeButton(force: true);
        }
        else if (m_workf > ClearTime)
        {
            HideModal();
            _clear.Active = false;
            PlayNewChapter();
        }
    }

    /// <summary>Goes to the chapter that the story has come to.</summary>
    private void PlayNewChapter()
    {
        // Introduce has already cleared m_clearEffectRequest, so the quest that was just done no
        // longer decides, and the result can be a later chapter.
        int next = getStartRoadMapChapterId();
        if (Chapters.Count > 0 && next != m_currentChapterId)
        {
            Wipe(next, Change.WipingAfterClear);
            return;
        }
        // Introduce switched the markers off for the effect. A wipe would build new ones, but here
        // the old ones stay and must be switched on again.
        m_roadMapItemList.ForEach(static item => item.SetColliderEnabled(true));
        ChangeTask(Task.Main);
    }

    private void PlayNewChapterEffect()
    {
        ChangeTask(Task.Effect_NewChapter);
        _newName.Text = ChapterTitle;
        Pop(_new, Times.Reward);
        ShowModal();
        Sounds.PlaySE(PlaySE_ID.QuestNewChapter);
    }

    private void ProceedNewChapter()
    {
        if (m_workf <= NewChapterTime)
        {
            return;
        }
        HideModal();
        FadeTween.Begin(_new, 2 * CloseTime, 0).OnFinished.Set(() => _new.Active = false);
        ScaleTween.Begin(_new, 2 * CloseTime, new(LeavingScale, LeavingScale, 1));
        ChangeTask(Task.Main);
    }

    private void ShowModal()
    {
        (_modalMask.Node.Active, _modalMask.Alpha) = (true, 0);
        Fade(_modalMask, Dim, OpenTime);
    }

    private void HideModal() => Fade(_modalMask, 0, CloseTime);

    /// <summary>A mask that has faded away takes no touches.</summary>
    private static void Fade(Widget mask, float to, float time)
    {
        FadeTween tween = FadeTween.Begin(mask.Node, time, to);
        // Set puts this handler in place of an earlier one, so a mask that is shown again is not
        // switched off by the end of its last fading.
        tween.OnFinished.Set(() => mask.Node.Active = to > 0);
    }

    private static void Pop(Node node, float time)
    {
        (node.Active, node.LocalScale) = (true, new(0.1f, 0.1f, 1));
        // The plaque of a new chapter leaves by fading to 0 and would otherwise come back
        // invisible.
        node.Get<Panel>()!.Alpha = 1;
        ScaleTween tween = ScaleTween.Begin(node, time, Vector3.One);
        tween.Curve = Times.EaseOut;
        // Drops the handler that Shrink may have left, which would hide the node when it has
        // grown.
        tween.OnFinished.Clear();
    }

    private static void Shrink(Node node, float time) => ScaleTween.Begin(node, time, new(0, 0, 1)).OnFinished.Set(() => node.Active = false);
}
