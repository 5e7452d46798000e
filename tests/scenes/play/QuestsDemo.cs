using Kit;
using QuestRoadMap;
using Server;
using yxMobile;

namespace Scenes.Play;

/// <summary>A new player's first quest: from the mark over a head to the end of a chapter on the road map. Another one is given up.</summary>
public sealed class QuestsDemo : PlayDemo
{
    private const int First = 101, LastOfChapter = 104, Pillows = 301;

    protected override string Language => Sample.Language;

    private CAdventureNoteWindow Note => Play.Game.m_adventureNoteWindow;

    private bool IsFree => Play.Game is { m_controlMode: GameDataSet.CTRLMODE_NORMAL, m_eventCameraId: GameDataSet.EVENTCAMERA_ID_NONE };

    protected override void Steps()
    {
        Act("a mark over a head", () =>
        {
            GoTo("keeper");
            Play.Run(1);
        });
        Check("it stands there", () => Play.Objects.getChara(Being.People, Person("keeper").Id)!.getQuestIcon() == 1);
        Check("the arrow leads there by itself", () => Play.Game.m_myStatus.GetTrackingQuestId() == First);
        Act("a beginner's note points at the first quest", () =>
        {
            HideArrow();
            Click("Quest");
            Play.Until(static () => Playthrough.Find<QuestRoadMapControl>() is { m_task: QuestRoadMapControl.Task.Main });
            Play.Run(0.5);
        });
        Act("its story", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Run(0.7);
        });
        Act("back to the keeper", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.Press(KeyCode.Escape);
            Play.Run(1);
            GoTo("keeper");
        });
        Act("the offer", () => TalkUntil<Dialog_NPCTalkSelect1>());
        Act("taken", () =>
        {
            Play.Press(KeyCode.Return);
            TalkToTheEnd();
        });
        Check("the server knows it", () => Play.OnServer(static me => me.State<QuestLog>().Taken.Keys.Any(static quest => quest.Id == First)));
        Act("the note", () =>
        {
            Play.OnServer(static me => me.SetLevel(12));
            Play.Until(() => Play.Game.m_myStatus.GetMaxJobLevel() == 12);
            HideArrow();
            Play.Game.openAdventureNoteWindow();
            Play.Until(static () => Playthrough.Find<QuestRoadMapControl>() is { m_task: QuestRoadMapControl.Task.Main });
            Play.Run(0.5);
            Click("Quests");
        });
        Act("the quest", () =>
        {
            Play.Press(KeyCode.Return); // takes the hint away
            Play.Run(0.5);
            OpenRow(First);
        });
        Act("track it?", () => Click("TrackOn"));
        Act("tracked", () =>
        {
            Click("Btn0");
            Play.Until(static () => Playthrough.Find<ResizableConfirmDialog>() is not null);
            Play.Run(0.4);
        });
        Act("an arrow leads the way", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Run(2);
        });
        Check("the field has the input", () => IsFree && Play.Game.m_myStatus.GetTrackingQuestId() == First);
        Act("the aim is met", () =>
        {
            GoTo("well");
            TalkUntil<Dialog_NPCTalk>();
            TalkToTheEnd();
            Play.Run(1.5);
        });
        Act("reported", () =>
        {
            Play.Run(4);
            GoTo("keeper");
            TalkUntil<Dialog_NPCTalk>();
            TalkToTheEnd();
            Play.Run(1.5);
        });
        Check("it is done", () => Play.OnServer(static me => me.State<QuestLog>().Done.Count == 1));
        Act("the last quest of the chapter", () =>
        {
            Play.Run(7);
            Play.OnServer(static me =>
            {
                new QuestChatCommand().Run(me, $"{LastOfChapter}");
                me.State<QuestLog>().Tracked = Quest.Find(Pillows); // whoever tracks a quest is no beginner any more
                Quests.Take(me, Quest.Find(Pillows));
                foreach (int[] counts in me.State<QuestLog>().Taken.Values)
                {
                    Array.Fill(counts, 1);
                }
                Quests.Report(me, Quest.Find(LastOfChapter));
            });
            Play.Until(() => Note.m_bOpenFlag, seconds: 30);
            Play.Until(static () => Map.m_task == QuestRoadMapControl.Task.Effect_ClearChapter, seconds: 30);
            Play.Run(1.2);
        });
        Act("its reward", () =>
        {
            Play.Until(static () => Playthrough.Find<QuestRoadMapControl>()!.Node.FindBelow("Prize") is { } && Shows("Prize"), seconds: 30);
            Play.Run(0.6);
        });
        Act("a new chapter", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Until(static () => Map.m_task == QuestRoadMapControl.Task.Effect_NewChapter, seconds: 30);
            Play.Run(1);
        });
        Check("it is the next one", () => Play.Game.m_roadMapData!.m_roadMapChapterList[^1].m_chapterId == 2);
        Check("the map is dimmed behind it", static () => Playthrough.Find<QuestRoadMapControl>()!.Node.FindBelow("ModalMask")!.GetBelow<Box>(false) is { Alpha: > 0.4f });
        Act("its quests", () =>
        {
            Play.Run(5);
            Play.Until(static () => Map.m_task == QuestRoadMapControl.Task.Main);
            Play.Run(0.5);
        });
        Act("the chapters", () => Click("Chapters"));
        Act("away by the same button", () => Click("Chapters"));
        Check("the map is free again", static () => Map.m_task == QuestRoadMapControl.Task.Main);
        Act("the chapters once more", () => Click("Chapters"));
        Act("back to the first", () =>
        {
            Click("item_0");
            Play.Run(1.5);
        });
        Act("a finished quest", () =>
        {
            Play.Click(Markers().First().keyNavigation.Node);
            Play.Until(static () => Playthrough.Find<QuestDetailWindowController>() is not null);
            Play.Run(0.5);
        });
        Act("the list", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Click("Quests");
        });
        Act("what is done", () => Click("Complete"));
        Act("companions for one?", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.Game.openAdventureNoteWindow();
            Play.Until(() => Playthrough.Find<QuestWindowControl>() is { } list && list.CheckFocus());
            Play.Run(0.5);
            Click("Matching");
        });
        Act("give it up?", () =>
        {
            Play.Press(KeyCode.Escape); // neither of the two answers
            Play.Run(0.5);
            OpenRow(Pillows);
            Click("CancelQuest");
        });
        Act("given up", () =>
        {
            Click("Btn0");
            Play.Until(() => Play.OnServer(static me => me.State<QuestLog>().Taken.Count == 0));
            Play.Run(1);
        });
        Check("the note knows", () => !Note.isReload() && Play.Game.m_myStatus.GetTrackingQuestId() != Pillows
            && Playthrough.Find<ItemList<CAdventureNoteWindow.IDataSet>>()!.Items.All(static quest => !quest.isActive()));
        Act("back in the field", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
        });
        Check("free again", () => IsFree && !Note.m_bOpenFlag);
        Act("a warp to who gives a quest?", () =>
        {
            Play.Game.openAdventureNoteWindow();
            Play.Until(() => Playthrough.Find<QuestWindowControl>() is { } list && list.CheckFocus());
            Play.Run(0.5);
            Play.Click(Shown(UiRoot.Current!.Node).First(static node => node.Name == "Warp" && node.Get<TouchArea>() is not null));
        });
        Act("arrived", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Until(() => !Play.IsInWorld, seconds: 15);
            Play.UntilInWorld();
        });
        Check("free in the end", () => IsFree && Play.OnServer(static me => me.Zone.Key) == "town");
    }

    private static QuestRoadMapControl Map => Playthrough.Find<QuestRoadMapControl>()!;

    private static bool Shows(string name) => Shown(UiRoot.Current!.Node).Any(node => node.Name == name && node.Get<Panel>() is not null);

    private static List<RoadMapItem> Markers()
    {
        List<RoadMapItem> markers = [];
        Map.Node.CollectBelow(markers);
        return markers;
    }

    private Villager Person(string key) => Play.OnServer(me => me.Zone.All.OfType<Villager>().First(one => one.Key == key));

    /// <summary>The note guides only those who follow no arrow.</summary>
    private void HideArrow()
    {
        Play.OnServer(static me => me.State<QuestLog>().HidesArrow = me.IsChanged = true);
        Play.Until(() => !Play.Game.m_myStatus.IsTrackingQuest());
    }

    private void GoTo(string person)
    {
        Villager villager = Person(person);
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(villager.Angle));
        Play.JumpTo(villager.Position + new Vector3(sin, 0, cos) * 60, villager.Angle + 180);
        Play.Until(() => Play.Objects.getChara(Being.People, villager.Id)?.getTransform() is not null);
        Play.Objects.setSelect(Being.People, villager.Id, userSelect: true);
        Play.Run(0.7);
    }

    private void TalkUntil<T>() where T : class
    {
        Play.Press(KeyCode.Return);
        Play.Until(static () => Playthrough.Find<Dialog_NPCTalk>() is not null, seconds: 10);
        for (int i = 0; i < 20 && Playthrough.Find<T>() is null; i++)
        {
            Play.Run(1);
            Play.Press(KeyCode.Return);
        }
        Play.Run(1);
    }

    private void TalkToTheEnd() => Play.Until(() =>
    {
        if (!IsFree)
        {
            Play.Press(KeyCode.Return);
            Play.Run(0.3);
        }
        return IsFree;
    }, seconds: 30);

    private void OpenRow(int questId)
    {
        List<VrQuestItem> rows = [];
        Playthrough.Find<QuestWindowControl>()!.Node.CollectBelow(rows);
        ItemList<CAdventureNoteWindow.IDataSet> list = Playthrough.Find<ItemList<CAdventureNoteWindow.IDataSet>>()!;
        int index = list.Items.ToList().FindIndex(quest => quest.getQuestId() == questId);
        list.ScrollTo(index);
        Play.Run(0.3);
        Play.Click(rows.First(row => row.Index == index).Node);
        Play.Until(static () => Playthrough.Find<QuestDetailWindowController>() is not null);
        Play.Run(0.5);
    }

    private void Click(string name) => Click(Shown(UiRoot.Current!.Node).Last(node => node.Name == name && node.Get<TouchArea>() is not null));
}
