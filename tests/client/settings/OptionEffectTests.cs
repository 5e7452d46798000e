/*
 * Runs one long playthrough in which every row of a table changes an option, looks at the world,
 * puts the option back and looks again. A row passes only if the look gives the expected result at
 * the unusual value and another one at the usual value, so a look that never changes is a fault
 * too. The world is shared by all rows, which is why looks clean up after themselves and why
 * faults are collected and reported together at the end. Looks that need company, chat or a new
 * entry are in the other parts of the class.
 */
using Engine;
using gameMainParts;
using Scenes.Menu;
using Scenes.Play;
using Server;
using Widgets;
using Xunit;
using yxMobile;
using zq3d;
using Data = yxMobile.GameOptionDataSet.SaveData;

namespace ClientTests;

public sealed partial class OptionEffectTests : IDisposable
{
    /// <summary>
    /// Numbers in the catalogue of goods; both things are granted at the start, and the rapier is
    /// later offered for wearing.
    /// </summary>
    private const int Rapier = 109, FlowerBand = 391;

    /// <summary>Made-up players of the first zone: one keeps a guild, the other joins the party.</summary>
    private const int GuildKeeper = 1, Companion = 2, Stranger = 3;

    /// <summary>
    /// The groups whose names are counted. Each must show at least one name before the table
    /// starts, or hiding names would prove nothing.
    /// </summary>
    private static readonly int[] s_groups = [Being.Players, Being.Monsters, Being.People];

    private readonly Playthrough _play = new();

    private static MiniMapNewControl Map => Stage.m_minimapNewControl!;

    private static PlayerControlData Steering => Walker.controlData;

    private GameDataSet Game => _play.Game;

    public void Dispose() => _play.Dispose();

    [Fact]
    public void A_changed_setting_shows_in_the_world_at_once_and_can_be_taken_back()
    {
        _play.OnServer(static me => me.Belongings.Grant(Goods.Of(Catalogue.Find(FlowerBand))) && me.Belongings.Grant(Goods.Of(Catalogue.Find(Rapier))));
        // Relies on the rapier being granted last, so that it is the last thing in the bag. The id
        // belongs to this one piece, not to its kind.
        long rapier = _play.OnServer(static me => me.Bag.All[^1].Id);
        // The grants happen on the server, so the client has to be given time to hear of the
        // rapier and to put up names.
        _play.Until(() => Game.findItemDataSet(rapier) is not null && s_groups.All(ShowsAnyName));
        Gather();
        _play.Objects.setSelect(Being.People, FirstOf(Being.People), userSelect: true); // or the next one would be chosen by itself
        Game.m_OpWindow2.m_isGameMain = true;
        Change(Data.ID_DISP_NAME_GUILD_MEMBER, 0); // or members of guilds keep their names
        // Without rain the weather row would find no effect to switch off. The table below also
        // measures while it is being built: music volume, number of names and camera turns are
        // taken here, before any row has changed an option, and serve as the usual values. The
        // camera rows, for example, expect the opposite sign of a turn made now.
        Game.m_weather!.setWorldWeather(CWeatherManager.WEATHER_RAIN);
        (int Id, int Value, Func<object> Look, object Expected)[] rows =
        [
            (Data.ID_BGM_ENABLE, 0, static () => Music.GetFlag(), false),
            (Data.ID_SE_ENABLE, 0, static () => Sounds.GetFlag(), false),
            (Data.ID_BGM_VOLUME, 20, IsQuieterThan(MusicVolume()), true),
            (Data.ID_SE_VOLUME, 20, static () => Sounds.GetVolume(), 20),
            (Data.ID_CHARA_CREATE_MAX, 6, () => _play.Objects.getCharaCreateMax(), 6),
            (Data.ID_DISP_EQUIP_OTHER, 0, () => _play.Objects.isDispEquipOther(), false),
            (Data.ID_DRAW_SHADOW, 0, static () => SceneLook.HasShadows, false),
            (Data.ID_DISP_SILHOUETTE, 0, () => _play.Objects.isDispSilhouette(), false),
            (Data.ID_TEXTURE_FILTER_ENABLE, 0, static () => MdlBase.staticTextureFilterMode, GameDataSet.textureFilterMode_Standard()),
            (Data.ID_SIMPLE_MAP, 0, static () => Camera.Main!.Far > 1500, false),
            (Data.ID_WEATHER_EFFECT_ENABLE, 0, static () => CWeatherManager.findWeatherEffectParent()?.Children.Count > 0, false),
            (Data.ID_SKILL_EFFECT_TARGET, 1, () => Game.isDispSkillEffect(Game.m_myCharacterId + 1), false),
            (Data.ID_HUD_TYPE, 1, () => Game.m_gameMenu.isActionButtonDisp() || Map.IsEnableMiniMap, false),
            (Data.ID_HUD_TYPE, 2, () => Game.m_gameMenu.mainMenuButtonForUI_HIDE!.ActiveInScene, true),
            (Data.ID_MINI_MAP_ON_IN_BATTLE, 0, () => ShowsMapInBattle(), false),
            (Data.ID_DISP_MAP_POS, 0, static () => Map.Node.FindBelow("Location")!.ActiveInScene, false),
            (Data.ID_ANIMATION, 0, static () => Kit.Times.Moves, false),
            (Data.ID_DISP_NAME_MY_CHARA, 0, () => ShowsName(Being.Players, Game.m_myCharacterId), false),
            (Data.ID_DISP_NAME_MONSTER, 0, () => ShowsAnyName(Being.Monsters), false),
            (Data.ID_DISP_NAME_PC, 0, () => ShowsName(Being.Players, Stranger), false),
            (Data.ID_DISP_NAME_NPC, 0, () => ShowsAnyName(Being.People), false),
            (Data.ID_DISP_NAME_PARTY_MEMBER, 0, () => With(Data.ID_DISP_NAME_PC, 0, () => ShowsName(Being.Players, Companion)), false),
            (Data.ID_DISP_NAME_GUILD_MEMBER, 1, () => With(Data.ID_DISP_NAME_PC, 0, () => ShowsName(Being.Players, GuildKeeper)), true),
            (Data.ID_DISP_NAME_PVP_OTHER_PC, 0, ShowsOpponent, false),
            (Data.ID_DISP_NAME_ID, 1, ShowsNameCode, true),
            (Data.ID_DISP_AUTO_BATTLE_HP_BAR, 0, () => InBattle(static board => board.Node.GetBelow<SimpleHpBar>()?.Node.Active == true), false),
            (Data.ID_DISP_BUFF_ICON, 1, () => InBattle(static board => HasIcons(board.Node)), false),
            (Data.ID_DISP_BUFF_ICON, 0, () => InBattle(static _ => HasIcons(Playthrough.Find<TargetInfoDisplay>()!.Node)), false),
            (Data.ID_DAMAGE_BB_PRIORITY_MY_CHARA, 1, () => IsNumberInFront(GameDataSet.OBJECT_GROUP_MYSELF, Game.m_myCharacterId), true),
            (Data.ID_DAMAGE_BB_PRIORITY_ENEMY, 0, () => IsNumberInFront(Being.Monsters, FirstOf(Being.Monsters)), false),
            (Data.ID_NAME_BB_SHOW_ADD_RANGE, 500, ShowsMoreNamesThan(s_groups.Sum(CountNames)), true),
            (Data.ID_CAMERA_SETTING, 0, () => Math.Sign(Turn(new(100, 0)).X), -Math.Sign(Turn(new(100, 0)).X)),
            (Data.ID_CAMERA_PITCH_SETTING, 0, () => Math.Sign(Turn(new(0, 100)).Y), -Math.Sign(Turn(new(0, 100)).Y)),
            (Data.ID_SWIPE_CONVERT_SPEED, 50, IsSlowerThan(Math.Abs(Turn(new(100, 0)).X)), true),
            (Data.ID_SWIPE_ADJUST_FOR_DPI, 0, static () => Steering.UseSwipeAdjustForDPI, false),
            (Data.ID_FPV_MODE_ENABLE, 1, () => Game.m_viewMode, GameDataSet.VIEWMODE_FPV),
            (Data.ID_AUTO_TARGET_PLAYER_ENABLE, 0, () => Game.m_enableAutoTargetPlayer, false),
            (Data.ID_TOUCH_PLAYER_POPUP_MENU_ENABLE, 0, OpensStatusByTouch, false),
            (Data.ID_ACTION_ASSAULT_MODE, 1, AttacksFromAfar, true),
            (Data.ID_AUTO_SKILL_TYPE, CAutoSkill.TypeOff, OffersHeal, false),
            (Data.ID_SHOW_CHAT_BALLOON, 0, () => ShowsOwnWords(), false),
            (Data.ID_SEND_BALLOON_SHOW_SEC, 1, OwnWordsLast, false),
            (Data.ID_BALLOON_SHOW_EXTEND_SEC, 30, OthersWordsLast, true),
            (Data.ID_BALLOON_SHOW_TOP_LIST_SEC, 0, RepeatsWords, false),
            (Data.ID_GUILD_CHAT_ALL_LOG_ENABLE, 0, LogsGuildAmongAll, false),
            (Data.ID_THUMBNAIL, 1, ShowsItemPictures, true),
            (Data.ID_AUTO_EQUIP_ENABLE, 0, () => IsOffered(rapier), false),
        ];
        List<string> faults = [];
        foreach ((int id, int value, Func<object> look, object expected) in rows)
        {
            // Read before the change, so this is the value in force and not a fixed default. For
            // names of guild members it is the 0 set above, which the row turns to 1 and back.
            int usual = Options.Number(id);
            Change(id, value);
            object changed = look();
            Change(id, usual);
            object restored = look();
            // With an expected 20, a row that sees 20 and then 70 passes; 20 and 20 is a fault,
            // because the option then had no visible effect.
            if (!changed.Equals(expected) || restored.Equals(expected))
            {
                faults.Add($"option {id}: {changed} at {value}, {restored} at {usual}");
            }
        }
        // Comes last because it leaves the zone and the party and logs out, which the rows above
        // could not bear.
        TryAtEntry(faults);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static CharacterNameBB? Board(int group, int id) =>
        Attacks.getCharacterNameBB(group, id);

    /// <summary>
    /// A missing board counts as not shown, and so does a board whose name is empty.
    /// </summary>
    private static bool ShowsName(int group, int id) => Board(group, id) is { IsNameGroupShown: true, CharacterName.Length: > 0 };

    /// <summary>
    /// The loudest of the voices below the music root. There must be at least one, since Max throws
    /// on an empty sequence.
    /// </summary>
    private static float MusicVolume() => SoundManager.Instance.m_bgmRoot!.Children.Max(static voice => voice.Get<SoundSource>()!.Volume);

    /// <summary>
    /// The usual volume is measured when the table is built, the other one at each look. It must
    /// fall below half: from 0.8 to less than 0.4.
    /// </summary>
    private static Func<object> IsQuieterThan(float usual) => () => MusicVolume() < usual / 2;

    /// <summary>Looks while another option has an unusual value too.</summary>
    private object With(int id, int value, Func<object> look)
    {
        // Keeps the value in force and puts it back after the look. The party and guild rows use
        // this to hide the names of players in general, so that only their own option can make the
        // name show.
        int usual = Options.Number(id);
        Change(id, value);
        object seen = look();
        Change(id, usual);
        return seen;
    }

    /// <summary>
    /// Asks the server for the first being of the group in the player's zone. There must be one,
    /// since First throws otherwise.
    /// </summary>
    private int FirstOf(int group) => _play.OnServer(me => me.Zone.All.First(one => one.Group == group).Id);

    private void Change(int id, int value)
    {
        // Goes through the data of the settings window, as a change by the player would, and then
        // lets the game run 0.3 seconds so that the effect is there before anyone looks.
        Game.m_OpWindow2.updateOptionValue(id, value);
        _play.Run(0.3);
    }

    /// <summary>The target does not count: its name always shows.</summary>
    private bool ShowsAnyName(int group) => CountNames(group) > 0;

    /// <summary>
    /// Walks the client's characters by index. The selected one is left out, so one visible target
    /// among three named monsters gives 2.
    /// </summary>
    private int CountNames(int group) => Enumerable.Range(0, _play.Objects.getCharaListNum())
        .Select(index => _play.Objects.getCharaByIndex(index)!)
        .Count(one => one.m_characterGroupId == group && one != _play.Objects.getSelect() && ShowsName(group, one.m_characterId));

    /// <summary>
    /// Compares the sum over all groups with the one taken while the table was built, so merely as
    /// many names is not enough.
    /// </summary>
    private Func<object> ShowsMoreNamesThan(int usual) => () => s_groups.Sum(CountNames) > usual;

    private bool ShowsMapInBattle()
    {
        // No run lies between the two changes of mode, so the answer comes from the state itself
        // and the fight leaves no trace in the world.
        Game.setBattleMode(true);
        bool shows = Game.isShowMiniMap();
        Game.setBattleMode(false);
        return shows;
    }

    private object ShowsItemPictures()
    {
        Game.openItemWindow(2);
        _play.Run(1);
        List<DownloadItemIcon> icons = [];
        // Collects the icons from the whole interface; one with a visible picture is enough. The
        // window is closed again so that it does not cover later clicks and drags.
        UiRoot.Current!.Node.CollectBelow(icons);
        bool shows = icons.Exists(static icon => icon.Node.Child("Thumbnail")!.ActiveInScene);
        _play.BackToField();
        return shows;
    }

    private bool IsOffered(long item)
    {
        // Enters the rapier by hand as a better thing to wear, then sees whether the dialog opens
        // within half a second.
        Game.m_autoEquipInfoList.addInfo(new(item, 1, 9900, 0, 0, 99, 0, "Rapier", 0), reregistTop: false);
        _play.Run(0.5);
        return Game.m_autoEquipDialog.isOpen();
    }

    /// <summary>
    /// Asks for a clear difference, not just any: if the usual turn is 0.4, the slower one must
    /// stay below 0.3. The absolute value leaves the direction out of it.
    /// </summary>
    private Func<object> IsSlowerThan(float usual) => () => Math.Abs(Turn(new(100, 0)).X) < 0.75f * usual;

    /// <returns>How far a drag turns the camera to the side and upwards. It is dragged back afterwards.</returns>
    private Vector2 Turn(Vector2 drag)
    {
        Vector2 from = new(800, 400);
        (Vector3 forward, Vector3 right) = (Camera.Main!.Node.Forward, Camera.Main.Node.Right);
        _play.Drag(from, from + drag, button: KeyCode.Mouse1);
        _play.Run(0.5);
        Vector3 turned = Camera.Main.Node.Forward - forward;
        _play.Drag(from + drag, from, button: KeyCode.Mouse1);
        _play.Run(0.5);
        return new(Vector3.Dot(turned, right), turned.Y);
    }
}
