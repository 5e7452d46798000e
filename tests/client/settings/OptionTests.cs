/*
 * Checks how GameOptionDataSet stores, merges and repairs its options, and how the settings window
 * changes them. The tests that store mostly write through one object and read through a fresh one,
 * so that values must have passed through the record and not just through memory. Tests that put
 * objects into the shared InstanceManager take them out or put the earlier one back at the end,
 * since other tests use the same slots.
 */
using Engine;
using Widgets;
using wrap;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class OptionTests : IDisposable
{
    /// <summary>
    /// Gives each test a data folder of its own, so that it begins without a record.
    /// </summary>
    private readonly OwnDataFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Everything_comes_back_and_is_written_only_after_a_change()
    {
        var options = new GameOptionDataSet();
        // Without a record load returns false and the defaults stay in force.
        Assert.False(options.load());
        Assert.Equal((70, true, 1, ""), (options.getBgmVolume(), options.isEnableBgm(), options.getScreenSetting(), options.getLastGameUid()));
        // With true it writes even though nothing has changed; with false it writes, and returns
        // true, only after a change.
        Assert.True(options.save(true));
        Assert.False(options.save(false));
        // Beyond the range on purpose: 170 comes back as 100.
        options.setBgmVolume(170);
        options.setEnableBgm(false);
        options.setLastGameUid("旅人1");
        options.setHttpChangeTime(1234567890123);
        // The second argument is the number of ids that count, so the 9 is dropped. The zeros in
        // between are kept, because they hold places.
        options.setOpeningPlayedCharacterId([2, 0, 0, 0, 7, 9], 5);
        Assert.True(options.save(false));

        var again = new GameOptionDataSet();
        Assert.True(again.load());
        Assert.Equal((100, false, "旅人1", 1234567890123), (again.getBgmVolume(), again.isEnableBgm(), again.getLastGameUid(), again.isHttpChangeTime()));
        Assert.Equal([2, 0, 0, 0, 7], again.getOpeningPlayedCharacterIds()!);
        // Loading alone does not count as a change.
        Assert.False(again.save(false));
    }

    [Fact]
    public void Two_copies_of_the_game_keep_each_others_options()
    {
        GameOptionDataSet first = new(), second = new();
        first.load();
        second.load();
        first.setBgmVolume(20);
        first.setLastGameUid("a longer text moves all that follows");
        first.save(false);
        // This copy has loaded before the first one saved and still holds the old volume. Its save
        // may write only what it has changed itself, or the 20 and the long text would be lost.
        second.setEnableBgm(false);
        second.save(false);
        // Leaving the value out must also remove the 20 that is already in the record, or the next
        // load would bring it back.
        first.setBgmVolume(70); // the usual value is not written at all
        first.save(false);
        var again = new GameOptionDataSet();
        Assert.True(again.load());
        Assert.Equal((70, false, 36), (again.getBgmVolume(), again.isEnableBgm(), again.getLastGameUid().Length));
    }

    [Fact]
    public void A_shorter_record_is_not_mixed_up_with_the_end_of_an_older_one()
    {
        var options = new GameOptionDataSet();
        // The second record is about a hundred characters shorter, so if the old bytes stayed
        // behind it, they must not disturb the reading.
        options.setLastGameUid(new string('x', 100));
        options.save(false);
        options.setLastGameUid("y");
        options.save(false);
        var again = new GameOptionDataSet();
        Assert.True(again.load());
        Assert.Equal("y", again.getLastGameUid());
    }

    [Fact]
    public void A_damaged_record_leaves_the_defaults_and_one_from_later_keeps_what_it_had()
    {
        // Holds two ids that the game does not know, a proper volume of 5 with its lowest byte
        // first, and a volume of one byte where a number takes four. The last is passed over and
        // leaves the default of 70.
        byte[] record = OptionRecord.Write([(900, OptionKind.Text, [65]), (901, OptionKind.Bytes, new byte[70000]),
            (GameOptionDataSet.SaveData.ID_BGM_VOLUME, OptionKind.Number, [5, 0, 0, 0]),
            (GameOptionDataSet.SaveData.ID_SE_VOLUME, OptionKind.Number, [5])]);
        Store(record);
        var options = new GameOptionDataSet();
        Assert.True(options.load());
        Assert.Equal((5, 70), (options.getBgmVolume(), options.getSeVolume()));
        options.save(true);
        using (BinaryReader stored = new RecordStore().openInputStream()!)
        {
            // Entry 900 has survived loading and saving although its id is unknown. A cut record
            // reads as null, so the whole stored one must fit into 1000 bytes, and the 70000 bytes
            // of entry 901 cannot be in it.
            Assert.Contains(OptionRecord.Read(stored.ReadBytes(1000))!, static e => e.Id == 900 && e.Value is [65]);
        }

        // Tries every single changed byte and every shortened length, down to the empty record at
        // i = 0. Each must give null and not a part of the entries.
        for (int i = 0; i < record.Length; i++)
        {
            byte[] damaged = [.. record];
            damaged[i] ^= 0x41;
            Assert.Null(OptionRecord.Read(damaged));
            Assert.Null(OptionRecord.Read(record.AsSpan(0, i)));
        }
        // Loads into the object that already holds 5: a refused record takes the volume back to 70
        // and does not leave the earlier value.
        record[7] ^= 1;
        Store(record);
        Assert.False(options.load());
        Assert.Equal(70, options.getBgmVolume());
    }

    [Fact]
    public void Shortcuts_belong_to_characters_and_the_place_of_one_who_is_gone_is_used_again()
    {
        // Character 4 is missing from the list, so its place may be given away as soon as 6 needs
        // one.
        var game = new GameDataSet { m_myCharIdList = [1, 2, 3, 5, 6] };
        InstanceManager.getInstance().setInstance(game, INSTANCEID.GAMEDATASET);
        var options = new GameOptionDataSet();
        Assert.Equal(-1, options.getItemShortcutData(1, 0));
        // Stores 101 to 105 for the characters 1 to 5, with 4 among them although it is not in the
        // list.
        for (int character = 1; character <= 5; character++)
        {
            options.setItemShortcutData(character, 1, 100 + character);
        }
        options.setItemShortcutData(6, 0, 42);
        options.setItemShortcutData(6, 2, 42);
        // Character 6 has its own 42, while slot 1 is -1 and not the 104 of character 4, whose
        // place it took. Character 1 keeps its 101.
        Assert.Equal((101, -1, 42, -1),
            (options.getItemShortcutData(1, 1), options.getItemShortcutData(4, 1), options.getItemShortcutData(6, 0),
            options.getItemShortcutData(6, 1)));
        InstanceManager.getInstance().setInstance(null, INSTANCEID.GAMEDATASET);
    }

    [Fact]
    public void A_new_observer_replaces_the_one_of_its_class()
    {
        var options = new GameOptionDataSet();
        List<string> told = [];
        // Both are of the class Noting, and the class alone decides; the different names do not
        // keep them apart.
        options.addObserver(new Noting("old", told));
        options.addObserver(new Noting("new", told));
        options.optionUpdated();
        Assert.Equal(["new"], told);
    }

    [Fact]
    public void The_settings_window_changes_at_once_and_stores_when_it_closes()
    {
        Kit.Skin.Wear("ja");
        UiRoot.Open();
        var options = new GameOptionDataSet();
        // Kept so that the slot can be given back at the end, as it may already be filled.
        object? before = InstanceManager.getInstance().getInstance<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET);
        InstanceManager.getInstance().setInstance(options, INSTANCEID.GAMEOPTIONDATASET);
        List<string> told = [];
        options.addObserver(new Noting("told", told));
        InstanceManager.getInstance().setInstance(new GameDataSet(), INSTANCEID.GAMEDATASET);
        var window = new COptionWindow2();
        Assert.True(window.openLayer(0));
        FrameLoop.Run(0.02);
        OptionsView view = Scene.Find("OptionWindow(Clone)")!.Get<OptionsView>()!;
        Assert.False(view.Window.HasBack);
        view.Node.GetBelow<Toggle>()!.Value = false;
        view.List.Content.Node.GetBelow<Slider>()!.Value = 0.31f;
        // The slider stands at 0.31, but the option takes 30, not 31. Each of the two changes has
        // told the observer once.
        Assert.Equal((false, 30, 2), (options.isEnableBgm(), options.getBgmVolume(), told.Count));
        // The window takes key events only while it is open: true here, false after the click on
        // the close button.
        Assert.True(window.keyEventProceed(new()));
        view.Node.FindBelow("CloseButton")!.Get<Button>()!.OnClick.Run();
        Assert.False(window.keyEventProceed(new()));
        window.closeLayer();
        // Nothing is left to write, so the window has already stored the changes; the load in the
        // next line finds the record.
        Assert.False(options.save(false));
        Assert.True(new GameOptionDataSet().load());
        InstanceManager.getInstance().setInstance(before, INSTANCEID.GAMEOPTIONDATASET);
        InstanceManager.getInstance().setInstance(null, INSTANCEID.GAMEDATASET);
        Scene.Clear();
    }

    [Fact]
    public void Another_region_is_only_chosen_after_a_yes()
    {
        Kit.Skin.Wear("ja");
        UiRoot.Open();
        LocalizeSettings.SetRegionConfig([new() { region_id = "japan" }, new() { region_id = "global" }]);
        LocalizeSettings.SetSelectedRegion("japan");
        OptionsView view = Template.Find(OptionsView.Path)!.Open(Scene.Find("UI Root/SafeArea")!).Get<OptionsView>()!;
        Scenes.SharedState.MakeObjects(); // the server hears of the change
        InstanceManager.getInstance().setInstance(new GameOptionDataSet(), INSTANCEID.GAMEOPTIONDATASET);
        view.Show();
        view.Tabs.Chosen = view.Tabs.Count - 1;
        // The answer is the index of the button, 1 for no and 0 for yes. No has to come first,
        // because yes drops the selected region and there would be nothing left to keep.
        foreach ((int answer, bool stays) in new[] { (1, true), (0, false) })
        {
            view.List.Node.FindBelow("Row1")!.GetBelow<Button>()!.OnClick.Run();
            FrameLoop.Run(0.02);
            Scene.Find("ResizableYesOrNo(Clone)")!.Get<ResizableYesOrNoDialog>()!.m_buttons[answer].OnClick.Run();
            Assert.Equal(stays, LocalizeSettings.HasSelectedRegion());
        }
        LocalizeSettings.SetRegionConfig(null);
        InstanceManager.getInstance().setInstance(null, INSTANCEID.GAMEOPTIONDATASET);
        Scene.Clear();
    }

    private static void Store(byte[] record)
    {
        // Writes the bytes as they are, past GameOptionDataSet, so that a test can store a record
        // which the game itself would not write.
        var store = new RecordStore();
        using BinaryWriter writer = store.openOutputStream();
        writer.Write(record);
        store.closeRecordStore();
    }

    /// <summary>
    /// Writes its name into a list shared with the test, so the list shows who was told and how
    /// often.
    /// </summary>
    private sealed class Noting(string name, List<string> told) : IGameOptionObserver
    {
        public void optionUpdated() => told.Add(name);
    }
}
