/*
 * Moves the road map from one chapter to another and runs the list from which a chapter is picked.
 * An arrow, a row of the list or the end of a chapter leads to Wipe, which stores the target and
 * the first step and enters Task.ChangeAct. During that task Frame calls ProceedChange, which
 * swaps the chapter while the cloth covers the screen and then waits until it has gone. The rows
 * and m_chapterIdList both follow the order of Chapters, so one index serves both.
 */
namespace QuestRoadMap;

/// <summary>Going to another chapter: by the arrows, from the list, or after the end of one.</summary>
public sealed partial class QuestRoadMapControl
{
    /// <summary>Seconds for the wipe to cover the screen, and again to leave it.</summary>
    private const float HalfWipe = 0.5f;

    /// <summary>
    /// Nearly stays above zero because Fade switches a mask off once it has reached 0; at 0.01 the
    /// mask is hardly seen and still takes touches.
    /// </summary>
    private const float Nearly = 0.01f, ListDim = 0.5f;

    private readonly List<SelectChapterItem> m_chapterItemList = [];

    /// <summary>
    /// It has a meaning only during Task.ChangeAct; EndChange puts it back to Fading.
    /// </summary>
    private Change _change;

    /// <summary>Steps: by fading, or under a wipe. After the end of a chapter the new one may be presented.</summary>
    private enum Change
    {
        Fading, FadingBack, Wiping, Wiped, WipingAfterClear, WipedAfterClear
    }

    public void TapArrowLeft() => TurnPage(-1);

    public void TapArrowRight() => TurnPage(1);

    public void TapQuestListButton()
    {
        if (m_task == Task.ShowChapterList)
        {
            TapCloseButtonOnChapterList();
        }
        else if (m_task == Task.Main)
        {
            OpenChapterList();
        }
    }

    public void TapCloseButtonOnChapterList()
    {
        if (m_task != Task.ShowChapterList)
        {
            return;
        }
        HideChapterList(CloseTime);
        ChangeTask(Task.Main);
    }

    public void TapChapterItem(int actId)
    {
        // A tap on the chapter at the current index is dropped too. IndexOf gives -1 for an
        // unknown id, which the pattern refuses before index is used.
        if (m_task != Task.ShowChapterList || m_chapterIdList.IndexOf(actId) is not (>= 0 and var index) || index == m_chapterIdListIndex)
        {
            return;
        }
        m_chapterItemList.ElementAtOrDefault(m_chapterIdListIndex)?.SetLabelSelectedColor(false);
        m_chapterItemList[index].SetLabelSelectedColor(true);
        m_chapterIdListIndex = index;
        HideChapterList(OpenTime);
        // With 0, MakeMarker takes the first quest of status 1 or 2 in the new chapter as the one
        // to focus.
        m_lastQuestId = 0;
        Wipe(actId, Change.Wiping);
    }

    public void SetFocusChapterKeyNavigationFromChapterId(int chapterId) =>
        SetFocusChapterKeyNavigation(m_chapterItemList.FindIndex(item => item.actId == chapterId));

    public void SetFocusChapterKeyNavigationFromCurrentChapterId() => SetFocusChapterKeyNavigationFromChapterId(m_currentChapterId);

    /// <summary>
    /// An index of -1, from a search that found nothing, gives no row, and the focus is left alone.
    /// </summary>
    public void SetFocusChapterKeyNavigation(int index) => m_chapterItemList.ElementAtOrDefault(index)?.keyNavigation.SetFocus();

    private void TurnPage(int step)
    {
        if (m_task != Task.Main || m_chapterIdList.Count == 0)
        {
            return;
        }
        // Adding the count keeps the sum from going negative: with 3 chapters, one step back from
        // 0 is (0 - 1 + 3) % 3 = 2.
        m_chapterIdListIndex = (m_chapterIdListIndex + step + m_chapterIdList.Count) % m_chapterIdList.Count;
        Wipe(m_chapterIdList[m_chapterIdListIndex], Change.Wiping);
    }

    private void Wipe(int chapterId, Change step)
    {
        (m_nextActId, _change) = (chapterId, step);
        ChangeTask(Task.ChangeAct);
        _touchMask.Node.Active = true;
        Fade(_touchMask, Nearly, 0);
        // Positions are those of the cloth's left edge. On a screen 1000 wide, half is 500 and the
        // cloth 2100: it starts at 500, just off the right side, and ends at -2600, just off the
        // left. Halfway it lies from -1050 to 1050, over all of -500 to 500.
        float half = UiRoot.ScreenSize.X / 2;
        _wipe.SetSize((int)(half * 4.2f), (int)UiRoot.ScreenSize.Y + 2 * Sizes.Group); // it covers the screen in the middle of its way
        _wipe.Node.Active = true;
        _wipe.Node.LocalPosition = new(half, 0, 0);
        MoveTween.Begin(_wipe.Node, 2 * HalfWipe, new(-half - _wipe.Width, 0, 0));
    }

    private void ProceedChange()
    {
        switch (_change)
        {
            case Change.Fading when _touchMask.Alpha >= 1:
                ShowNextChapter();
                Fade(_touchMask, 0, HalfWipe);
                _change = Change.FadingBack;
                break;
            case Change.FadingBack when _touchMask.Alpha <= 0:
                EndChange(m_taskOld == Task.ShowChapterList ? Task.ShowChapterList : Task.Main);
                break;
            case Change.Wiping or Change.WipingAfterClear when m_workf >= HalfWipe:
                // The swap destroys and rebuilds the markers, so it happens under the cloth;
                // m_workf then starts again to time the second half.
                ShowNextChapter();
                (_change, m_workf) = (_change == Change.Wiping ? Change.Wiped : Change.WipedAfterClear, 0);
                break;
            case Change.Wiped when m_workf >= HalfWipe:
                EndChange(Task.Main);
                break;
            case Change.WipedAfterClear when m_workf >= HalfWipe:
                EndChange(Task.Main);
                // The chapter is presented as new only while none of its quests has reached status
                // 2.
                if (Shown?.m_roadMapList.Exists(static quest => quest.m_questStatus >= 2) != true)
                {
                    PlayNewChapterEffect();
                }
                break;
        }
    }

    private void ShowNextChapter()
    {
        m_currentChapterId = m_nextActId;
        // An unknown id counts as the first chapter, because -1 would be no index.
        m_chapterIdListIndex = Math.Max(m_chapterIdList.IndexOf(m_currentChapterId), 0);
        InitData(first: false);
    }

    private void EndChange(Task next)
    {
        _wipe.Node.Active = _touchMask.Node.Active = false;
        _change = Change.Fading;
        if (m_task != Task.Error)
        {
            ChangeTask(next);
        }
    }

    private void OpenChapterList()
    {
        _listMask.Node.Active = true;
        Fade(_listMask, ListDim, OpenTime);
        ChangeTask(Task.ShowChapterList);
        // The rows are built anew at each opening, so rewards, counts and the selected chapter are
        // those of the moment.
        _chapterPage.Content.Clear();
        m_chapterItemList.Clear();
        _chapterList.Active = true;
        foreach ((int index, RoadMapData.RoadMapChapterData chapter) in Chapters.Index())
        {
            Flow row = _chapterPage.Content.Row($"item_{index}").On(Ground.Row).High(Sizes.Row);
            row.Across();
            SelectChapterItem item = row.Node.Add(new SelectChapterItem(row));
            item.SetParam(this, _chapterPage.View, chapter.m_chapterId, chapter.m_backgroundId, chapter.m_rewardAccept, chapter.m_preName, chapter.m_name,
                chapter.m_roadMapList.Count, chapter.m_numberOfCompletes, selected: chapter.m_chapterId == m_currentChapterId);
            m_chapterItemList.Add(item);
        }
        m_chapterIdListIndex = Math.Max(m_chapterIdList.IndexOf(m_currentChapterId), 0);
        _chapterPage.ToTop();
        _chapterList.Get<FocusScope>()!.First = m_chapterItemList.ElementAtOrDefault(m_chapterIdListIndex)?.Node;
        Pop(_chapterList, OpenTime);
    }

    private void HideChapterList(float time)
    {
        Shrink(_chapterList, time);
        Fade(_listMask, 0, time);
    }
}
