/*
 * Plays one character, changes everything that Look describes, then switches to a second character
 * and back. Look turns the client's state into seven texts, and the test compares them as taken
 * before the changes, after them, for the newcomer and for the returned first character.
 * LiveALittle makes the changes partly on the server and partly in the client, and ComesToLook
 * gives the client time before it compares. The order of the texts in Look matters, because the
 * last comparison takes only the first five.
 */
using Engine;
using mainMode;
using Scenes.Play;
using Server;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Two characters of one player take turns, on two channels. Each finds what belongs to it, and nothing of the other.</summary>
public sealed class SecondCharacterTests : IDisposable
{
    private const int WarCry = 4, HpPotion = 6;
    private const string Words = "A fine evening";

    private readonly Playthrough _play = new();

    /// <summary>
    /// Asked of the playthrough at each use and not kept in a field, so the test follows along if a
    /// new login brings another state.
    /// </summary>
    private GameDataSet Game => _play.Game;

    private ShortcutManager2 Shortcuts => Game.m_MainUI.m_shortcutManager2;

    public void Dispose() => _play.Dispose();

    [Fact]
    public void Neither_character_has_anything_of_the_other()
    {
        (int first, string[] fresh) = (Game.m_myCharacterId, Look());
        LiveALittle();
        string[] used = Look();
        // This guards the test itself: a text that LiveALittle left unchanged could not show
        // whether anything leaked to the other character.
        Assert.All(fresh.Zip(used), static pair => Assert.NotEqual(pair.First, pair.Second));

        _play.LogOutAndBeginAnother();
        Assert.NotEqual(first, Game.m_myCharacterId);
        ComesToLook(fresh);
        Assert.Null(Game.getSkillStatusSet(lineId: 7));
        Assert.Equal(GameDataSet.AppearanceOffMode.NONE, Game.getAppearanceOffMode(Game.m_myStatus.GetLinkSetId(), GameDataSet.ITEM_EQUIP_SLOT_SETUP));
        int weapon = Game.getEquipSlotItem(GameDataSet.ITEM_EQUIP_SLOT_RIGHTHAND)!.nEquipDispModelId;
        // The model of the weapon may be attached some time after login, hence the wait for it.
        _play.Until(() => Game.m_myCharacter!.m_attachedItems.Any(part => part.m_modelId == weapon), seconds: 10);

        Game.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, nameof(SecondCharacterTests));
        _play.EnterAgain(beforeStart: () =>
        {
            Click("Server");
            Click("Server1");
            // The slot must exist and the screen must be in its selecting mode before the click,
            // since Click does not wait for a node.
            _play.Until(static () => Scene.Find("Slot0") is not null && CharacterSelect.m_mode == ModeCharaSel2.CHRSEL_MODE.SELECT);
            Click("Slot0");
        });
        Assert.Equal((first, 2), (Game.m_myCharacterId, Game.m_channelId));
        ComesToLook(used[..5]); // buffs end and the chat log is new; a party waits for two minutes
    }

    /// <summary>All that a player would notice, each as a text.</summary>
    private string[] Look() =>
    [
        $"bag: {Game.m_myStatus.GetMoney()} korb, {Game.getItemUsedSlotNum()} slots, {Game.getHaveItemNum(505)} ores",
        $"follows quest {Game.m_myStatus.m_trackingQuestId}",
        $"shortcuts: {string.Join(' ', Enumerable.Range(0, ShortcutManager2.SHORTCUT_MAX).Select(no => Shortcuts.getShortcutData(no)!.m_id))}",
        $"level {Game.m_myStatus.GetLevel()}",
        $"party of {Game.m_partyWindow.m_partyMemberData.Length}",
        $"{Game.m_myStatus.GetBuffDetailLength()} buffs",
        $"chat: mode {Game.m_MainUI.m_chatMode}, said {Game.m_MessageWindow.getTab(CMessageWindow.MESSAGETYPE_NEAR)!.getCurrentChild().m_list.Count(static line => line.m_text.Contains(Words))} lines",
    ];

    private void LiveALittle()
    {
        _play.OnServer(static me =>
        {
            me.SetLevel(5);
            Assert.True(me.Belongings.Grant(new(Korb: 77) { Items = [(Catalogue.Find(505), 20)] }));
            me.State<QuestLog>().Tracked = Quest.Find(104);
            me.IsChanged = true;
            Party.Join(me, SmallTalk.Around(me).First());
        });
        // The party is made on the server, so the client has to hear of it before the test goes
        // on.
        _play.Until(() => Game.m_partyWindow.m_partyMemberData.Length == 2);
        _play.TapOn(Playthrough.Shortcut(WarCry));
        _play.Until(() => Game.m_myStatus.GetBuffDetailLength() > 0);
        Shortcuts.clearShortcut(0, HpPotion);
        // Saving to the server is what lets the cleared shortcut be there when the first character
        // returns.
        Shortcuts.save(saveServerMode: true);
        Game.m_MainUI.setChatMode(gameMainParts.CMainUI.CHAT_MODE_PARTY);
        Requests.clientChatMessageRequest(CMessageWindow.MESSAGETYPE_NEAR, Words);
        // These two entries are set in the client alone, without the server. The wait of 60000 is
        // long enough not to run out by itself before the check.
        Game.m_skillStatus = [new(lineId: 7, downTime: 60000, baseTime: 60000)];
        Game.linkSetItemList.Add(new() { m_equipIndex = GameDataSet.ITEM_EQUIP_SLOT_SETUP, m_appearanceOffMode = GameDataSet.AppearanceOffMode.ALL_OFF });
        _play.Run(1);
    }

    private void ComesToLook(string[] wanted)
    {
        _play.Run(2);
        // Only as many texts are compared as are wanted, so a shorter list checks the front of
        // Look.
        Assert.Equal(wanted, Look()[..wanted.Length]);
    }

    private void Click(string name)
    {
        _play.Click(Scene.Find(name)!);
        _play.Run(0.3);
    }
}
