namespace QuestRoadMap;

/// <summary>The chapter that is shown, and its markers.</summary>
public sealed partial class QuestRoadMapControl
{
    private readonly List<RoadMapItem> m_roadMapItemList = [];
    private int m_currentChapterId, m_nextActId = 1, m_chapterIdListIndex;

    /// <summary>Its marker has the focus; 0 for none yet.</summary>
    private int m_lastQuestId;

    private RoadMapData.RoadMapChapterData? Shown => Chapters.FindLast(chapter => chapter.m_chapterId == m_currentChapterId);

    /// <summary>It grows when a reward is fetched.</summary>
    private static List<int> m_chapterIdList => [.. Chapters.Select(static chapter => chapter.m_chapterId)];

    /// <summary>The one with the quest that was just done, else with the tracked one, else the one that the player has come to.</summary>
    internal static int getStartRoadMapChapterId()
    {
        if (Chapters is not [{ } first, ..] chapters)
        {
            return 0;
        }
        RoadMapData story = Game.m_roadMapData!;
        return story.m_clearEffectRequest && findQuestId(story.m_clearQuestId) is not 0 and var cleared ? cleared
            : Game.m_myStatus.IsTrackingQuest() && findQuestId(Game.m_myStatus.GetTrackingQuestId()) is not 0 and var tracked ? tracked
            : (first.m_rewardAccept >= SelectChapterItem.Claimable ? chapters[^1] : first).m_chapterId;
    }

    /// <returns>The chapter that has the quest; 0 for none.</returns>
    internal static int findQuestId(int questId) =>
        Chapters.Find(chapter => chapter.m_roadMapList.Exists(quest => quest.m_questId == questId))?.m_chapterId ?? 0;

    /// <summary>The marker of a quest; without one, the first that follows no other.</summary>
    public void SetFocusRoadMapItemKeyNavigationFromQuestId(int questId)
    {
        RoadMapItem? item = m_roadMapItemList.Find(item => item.m_questId == questId) ?? m_roadMapItemList.Find(static item => item.m_parentQuestId == 0);
        _focus.First = item?.keyNavigation.Node;
        if (item is not null && EventCamera.Hovered != item.keyNavigation.Node)
        {
            item.keyNavigation.SetFocus();
        }
    }

    public void SetFocusRoadMapItemKeyNavigationFromLastQuestId() => SetFocusRoadMapItemKeyNavigationFromQuestId(m_lastQuestId);

    [Spare]
    public void SetFocusRoadMapItemKeyNavigationFromFirst() => SetFocusRoadMapItemKeyNavigationFromQuestId(0);

    /// <summary>Points at the quest that a new player is to open.</summary>
    public void SetTutorialFinger(bool enable, Vector3 position, int questId)
    {
        _finger.Active = enable;
        if (enable)
        {
            _finger.LocalPosition = position;
            m_lastQuestId = questId;
        }
    }

    private void InitData(bool first)
    {
        TargetItemPos = Vector3.Zero;
        m_roadMapItemList.ForEach(static item => Scene.Destroy(item.Node));
        m_roadMapItemList.Clear();
        RoadMapData.RoadMapChapterData? chapter = Shown;
        (_preName.Text, _chapterName.Text) = (chapter?.m_preName ?? "", chapter?.m_name ?? "");
        _prizeButton.SetShown(chapter?.m_rewardAccept == SelectChapterItem.Claimable);
        _prizeHint.SetShown(true);
        if (chapter is null)
        {
            OpenErrorDialog(Texts.ROADMAP_NO_STORY);
            return;
        }
        m_chapterIdListIndex = first ? m_chapterIdList.IndexOf(m_currentChapterId) : m_chapterIdListIndex;
        ShowBackground(chapter);
        _finger.Active = false;
        foreach (RoadMapData.RoadMapOne quest in chapter.m_roadMapList.Where(quest => quest.m_chapterId == m_currentChapterId))
        {
            m_roadMapItemList.Add(MakeMarker(quest));
        }
        foreach (RoadMapItem item in m_roadMapItemList)
        {
            if (m_roadMapItemList.Find(other => other.m_questId == item.m_parentQuestId) is { } parent && parent != item)
            {
                item.SetParent(parent);
                LinkKeys(item.keyNavigation, parent.keyNavigation, isOnlyChild: m_roadMapItemList.Count(other => other.m_parentQuestId == parent.m_questId) == 1);
            }
        }
        CheckRotateScreen(initial: true);
        SetFocusRoadMapItemKeyNavigationFromLastQuestId();
    }

    /// <summary>The arrow keys follow the way of the story: back to the left, on to the right, and to other ways up and down.</summary>
    private static void LinkKeys(ZQUIKeyNavigation child, ZQUIKeyNavigation parent, bool isOnlyChild)
    {
        child.constraint = ZQUIKeyNavigation.Constraint.Explicit;
        child.onLeft = parent.Node;
        if (isOnlyChild || parent.onRight is null)
        {
            parent.onRight = child.Node;
        }
        else if (parent.onUp is null)
        {
            (parent.onUp, child.onDown) = (child.Node, parent.Node);
        }
        else if (parent.onDown is null)
        {
            (parent.onDown, child.onUp) = (child.Node, parent.Node);
        }
    }

    private RoadMapItem MakeMarker(RoadMapData.RoadMapOne quest)
    {
        Node node = _markers.Add($"Road[{quest.m_name}]");
        RoadMapItem item = node.Add(new RoadMapItem(node));
        bool isOpen = quest.m_questStatus is 1 or 2;
        m_lastQuestId = m_lastQuestId == 0 && isOpen ? quest.m_questId : m_lastQuestId;
        item.SetParam(this, quest.m_questId, quest.m_parentQuestId, quest.m_questStatus, quest.m_prizeArray, quest.m_bossId,
            quest.m_position, quest.m_name, tutorialFlag: isOpen && Note.isNavigationMode() && IsNextStep(quest.m_questId));
        return item;
    }

    private static bool IsNextStep(int questId) => Note.getWarpType(questId) switch
    {
        CAdventureNoteWindow.WarpType.Nop => !Game.m_myStatus.IsTrackingQuest(),
        CAdventureNoteWindow.WarpType.Receive => true,
        _ => false,
    };

    /// <summary>All chapters lie in one land; each has its own view of it.</summary>
    private void ShowBackground(RoadMapData.RoadMapChapterData chapter)
    {
        if (m_mapObject is null || m_backgroundId != chapter.m_backgroundId)
        {
            Scene.Destroy(m_mapObject?.Node);
            m_mapObject = RoadMapBackground.Create();
            m_backgroundId = chapter.m_backgroundId;
        }
        m_mapObject.Look(chapter.m_cameraPos, chapter.m_cameraRot);
    }
}
