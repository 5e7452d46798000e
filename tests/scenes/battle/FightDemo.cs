using gameMainParts;
using Scenes.Play;
using Server;
using yxMobile;
using static gameMainParts.AttackKeepAndEffect;

namespace Scenes.Battle;

/// <summary>A new player fights a boar, and every kind of hit is shown on it.</summary>
public sealed class FightDemo : PlayDemo
{
    private const int Monsters = GameDataSet.OBJECT_GROUP_MONSTER, Players = GameDataSet.OBJECT_GROUP_PC;

    private int _boar;

    private static AttackKeepAndEffect Battle => FightPlay.Battle;

    private int Me => Play.Game.m_myCharacterId;

    protected override void Steps()
    {
        Act("names", () => Play.Run(2));
        Act("chooses a boar", () => _boar = Play.ChooseBoar().m_characterId);
        Act("a blow", () =>
        {
            Play.Attack();
            Play.Until(static () => FightPlay.Numbers().Length > 0);
            Play.Run(0.15);
        });
        Act("shows a newcomer the attacks", () =>
        {
            ShortcutManager2.getInstance().navigationFlag = true;
            Play.Run(0.5);
        });
        Check("their texts do not cover each other", () => Enumerable.Range(0, ShortcutManager2.SHORTCUT_MAX)
            .Select(static slot => Playthrough.Shortcut(slot).FindBelow("GuideCursor"))
            .Count(static cursor => cursor is { ActiveInScene: true } && cursor.FindBelow("Text")!.Get<Label>()!.Alpha > 0) <= 1);
        Act("the newcomer knows", static () => ShortcutManager2.getInstance().navigationFlag = false);
        Act("a critical hit", () => Hit(1036, DAMAGETYPE_CRITICAL));
        Act("a miss", () => Hit(0, DAMAGETYPE_MISS));
        Act("guarded", () => Hit(248, DAMAGETYPE_NORMAL, CNumberEffect.NUMBER_EFFECT_TYPE2_GUARD_BIT | CNumberEffect.NUMBER_EFFECT_TYPE2_WEAK));
        Act("hurt", () =>
        {
            Battle.startDamageEffect(37, DAMAGETYPE_NORMAL, Monsters, _boar, 0, -1);
            Play.Run(0.2);
        });
        Act("healed", () =>
        {
            Play.OnServer(static me =>
            {
                me.Player!.Send(Wire.ProtocolIds.SV_HEALING_EFFECTS_NOTIFY, static to => to.Number("amount", 180).Byte("kind", 1));
                Effect.Of("heal").ShowOn(me);
            });
            Play.Until(() => Battle.findEffect3D(Effect.Of("heal").Id, Players, Me)?.m_model.isModelCreated() == true);
            Play.Run(0.4);
        });
        Act("a skill", () =>
        {
            // The boar holds still, or it might break the cast.
            Play.OnServer(me =>
            {
                Being boar = me.Zone.Find(Monsters, _boar)!;
                boar.State<Casting>().Break(boar);
                (boar.Rest, boar.Hp, me.Hp) = (float.MaxValue, boar.MostHp, me.MostHp);
            });
            Play.Run(1);
            Play.Press(KeyCode.Digit2);
            Play.Until(() => Play.Game.isCastingAnimMeter(), seconds: 5);
            Play.Run(0.2);
        });
        Act("its bullet", () =>
        {
            Play.Until(static () => Scene.Find(nameof(EffectBulletList))!.Children.Count > 0, seconds: 15);
            Play.Run(0.3);
        });
        Act("a bullet in an arc, with its trail", () =>
        {
            const int OrangeFairyDust = 507;
            BulletEnd me = new(Players, Me, Play.Game.m_myCharacter!.getEngineObject(), Height: 25, default);
            BulletEnd boar = new(Monsters, _boar, Play.Objects.getChara(Monsters, _boar)!.getTransform(), Height: 25, default);
            ZQUITools.FindComponent<EffectBulletList>(nameof(EffectBulletList))!
                .AddEffectBullet(OrangeFairyDust, effectScale: 1, effectCtrlFlags: 0, me, boar, showBulletList: true);
            Play.Run(0.45);
        });
        Act("full stocks, and an action out of sight", () =>
        {
            Play.OnServer(static me => new BurstCommand().Run(me, ""));
            Playthrough.Find<ActionBalloon2DList>()!.StartActionBalloon("First Aid", "To", "Beryl", typeFrom: true, effectType: 0);
            Play.Run(0.9);
        });
        Act("it falls", () =>
        {
            Play.OnServer(me => me.Zone.Find(Monsters, _boar)!.Hurt(me, me.Zone.Find(Monsters, _boar)!.Hp - 1));
            Play.Until(static () => FightPlay.Numbers().Any(static number => number.m_msgType == NumberEffect.MessageType.EXP));
            Play.Run(0.7);
        });
        Act("a new level", () =>
        {
            Play.Until(() => !Play.Game.isBattleMode(), seconds: 8);
            Play.Run(2);
            Play.OnServer(static me => me.Learn(me.ExpLeft));
            Play.Until(() => Battle.findEffect3D(Effect.Of("level up").Id, Players, Me)?.m_model.isModelCreated() == true);
            Play.Run(0.6);
        });
        Act("a burst", () =>
        {
            Play.Run(2);
            Playthrough.Find<EffectBurst>()!.start("Daybreak");
            Play.Run(0.8);
        });
        Act("balloons", () =>
        {
            Play.Run(1);
            Battle.getCharacterNameBB(Players, Me)!.StartChatBalloon(
                "Linnea", Colour.White, "", Colour.White, "That was close! Shall we try the drake in the hollow next?", Colour.Black,
                    Colour.White, bFlip: true, "");
            MainScreen.Instance!.ballonControl!.Show(1, new() { name = "Beryl", message = "Wait for me, I am still at the pond by the farm." });
            Play.Run(0.8);
        });
    }

    private void Hit(int damage, int type, int type2 = 0)
    {
        Play.Run(0.9);
        Battle.startAttackDamage(Monsters, _boar, damage, type, type2, soundEffectId: -1, Players, Me);
        Play.Run(0.25);
    }
}
