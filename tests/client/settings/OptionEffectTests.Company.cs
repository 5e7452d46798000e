/*
 * Supplies the looks that need company: a companion with a skill effect, a guild, an opponent or a
 * fight. Gather runs once before the table of options and sets up the party and the guild on the
 * server. Each look then brings about its situation, reads one result and mostly puts back what it
 * changed in the game, because it is called twice per row and the next rows play in the same
 * world.
 */
using Engine;
using gameMainParts;
using Scenes.Menu;
using Server;
using Widgets;
using yxMobile;

namespace ClientTests;

/// <summary>What a party, a guild and a fight show.</summary>
public sealed partial class OptionEffectTests
{
    private static bool HasIcons(Node place) => place.GetBelow<BuffIconListBar>()?.Node.Children.Count > 0;

    /// <summary>The character gets a guild, and a party with a companion who is under the effect of a skill.</summary>
    private void Gather()
    {
        _play.OnServer(static me =>
        {
            Being companion = SmallTalk.Around(me).First(static one => one.Id == Companion);
            Party.Join(me, companion);
            Guilds.Join(Guilds.Kept(me.Zone.World), me);
            // The skill needs both a duration and an icon, or there would be nothing for the buff
            // rows to see. The long time left keeps the effect from running out while the other
            // rows are tried.
            companion.State<Buffs>().Add(companion, Skill.All.First(static skill => skill is { Seconds: > 0, BuffIcon: > 0 }), me);
            companion.State<Buffs>().All[0].Left = 3600;
        });
        _play.Until(() => Game.isPartyMember(Companion) && Game.m_myStatus.isGuildInfo());
        _play.Run(1); // the companion comes
    }

    /// <summary>Whoever cannot be chosen has a name only as an opponent.</summary>
    private object ShowsOpponent()
    {
        DrawObjectManagerObject other = _play.Objects.getChara(Being.Players, GuildKeeper)!;
        int flags = Game.m_mapTypeFlags;
        Game.setMapTypeFlags(flags | GameDataSet.MAPTYPE_FLAG_PVP_ZONE);
        // The flag must survive two runs in a row, within at most 20 tries. If it is lost after
        // the first run, steady goes 0, 1, 2 and the loop ends after the third.
        for (int tries = 0, steady = 0; tries < 20 && steady < 2; tries++)
        {
            other.m_stateFlags |= DrawObjectManagerObject.STATE_FLAG_NO_TARGET;
            _play.Run();
            steady = other.isStateFlag_NoTarget() ? steady + 1 : 0; // news from the server take the flag away
        }
        bool shows = ShowsName(Being.Players, GuildKeeper);
        Game.setMapTypeFlags(flags);
        other.m_stateFlags &= ~DrawObjectManagerObject.STATE_FLAG_NO_TARGET;
        return shows;
    }

    private object ShowsNameCode()
    {
        // The name code is read from the player's own status window, and a missing label counts as
        // not shown.
        Game.openPlayerStatusWindow(0, forcedOffline: false);
        _play.Run(0.3);
        bool shows = Scene.Find("NameCode")?.Get<Label>()!.Text.Length > 0;
        _play.BackToField();
        return shows;
    }

    /// <summary>Looks at the companion's board while the companion is the target of a fight.</summary>
    private object InBattle(Func<CharacterNameBB, bool> look)
    {
        (int group, int id) = (_play.Objects.getSelectGroupId(), _play.Objects.getSelectCharacterId());
        _play.Objects.setSelect(Being.Players, Companion, userSelect: true);
        for (int i = 0; i < 4; i++)
        {
            // Set before every run and not just once, so that the mode is on again should a run
            // end it.
            Game.setBattleMode(true);
            _play.Run();
        }
        bool seen = look(Board(Being.Players, Companion)!);
        Game.setBattleMode(false);
        // The earlier target comes back, since a selected character's name always shows and would
        // upset the counts of names.
        _play.Objects.setSelect(group, id, userSelect: true);
        _play.Run(0.2);
        return seen;
    }

    private object IsNumberInFront(int group, int id)
    {
        CharacterNumberEffectList numbers = ZQUITools.FindComponent<CharacterNumberEffectList>(nameof(CharacterNumberEffectList))!;
        // Adds a number over the given character and compares the depth of its panel after one
        // run, so no real hit is needed.
        Panel panel = numbers.AddCharacterNumberEffect(group, id)!.Node.Get<Panel>()!;
        _play.Run();
        return panel.Depth == CharacterNumberEffect.PANEL_DEPTH_HIGH;
    }

    private object OpensStatusByTouch()
    {
        DrawObjectManagerObject player = _play.Objects.getChara(Being.Players, GuildKeeper)!;
        // Stands 150 units from the guild keeper, then clicks twice with half a second between.
        // The two seconds afterwards give the window time to open.
        _play.JumpTo(player.m_nowPos.m_value - new Vector3(0, 0, 150));
        _play.Click(player);
        _play.Run(0.5);
        _play.Click(player);
        _play.Run(2);
        bool opens = Game.m_PlayerStatusWindow.isOpenLayer();
        Steering.ResetTarget();
        _play.BackToField();
        return opens;
    }

    private object AttacksFromAfar()
    {
        _play.Face("puff", distance: 300);
        _play.Run(0.5);
        return MainScreen.Instance!.ActionInfoPlace.Node.FindBelow("Action")!.ActiveInScene;
    }

    private object OffersHeal()
    {
        // Takes away all but a quarter of the most health: at 200 of 200 that is 150, leaving 50.
        // At the second look only what has been regained since is taken.
        _play.OnServer(static me => me.Hurt(me, me.Hp - me.MostHp / 4));
        _play.Run(0.5);
        for (int i = 0; i < 30; i++)
        {
            Game.setBattleMode(true);
            _play.Run();
        }
        bool offers = Game.m_autoSkill.isActionSkill();
        Game.setBattleMode(false);
        return offers;
    }
}
