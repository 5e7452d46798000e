using gameMainParts;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Battle;

/// <summary>Steps of a fight in the real client.</summary>
public static class FightPlay
{
    public static AttackKeepAndEffect Battle => Attacks;

    /// <summary>Goes up to a boar and clicks it.</summary>
    public static DrawObjectManagerObject ChooseBoar(this Playthrough play)
    {
        int id = play.OnServer(static me => me.Zone.All.OfType<Monster>().Where(static m => m.Kind.Key == "boar").MinBy(me.Distance)!.Id);
        play.OnServer(me =>
        {
            foreach (Being other in me.Zone.All.Where(other => other is Traveller or Monster && other.Id != id).ToList())
            {
                me.Zone.Remove(other); // so that nobody walks into the picture or joins in
            }
            var beast = (Monster)me.Zone.Find(GameDataSet.OBJECT_GROUP_MONSTER, id)!;
            beast.Stay(seconds: 600);
            beast.Hp = beast.MostHp = me.Hp = me.MostHp = 6000; // both outlast a slow machine
        });
        Place near = play.OnServer(me =>
            me.Zone.Start with { Position = me.Zone.Find(GameDataSet.OBJECT_GROUP_MONSTER, id)!.Position + new Vector3(60, 0, -130) });
        play.JumpTo(near.Position, near.Angle);
        play.Until(() => play.Objects.getDrawChara(GameDataSet.OBJECT_GROUP_MONSTER, id)?.m_sprite?.isModelCreatedAll() == true);
        DrawObjectManagerObject boar = play.Objects.getChara(GameDataSet.OBJECT_GROUP_MONSTER, id)!;
        play.Run(2);
        play.Click(boar);
        play.Until(() => play.Objects.getSelect() == boar, seconds: 3);
        play.Run(0.5);
        return boar;
    }

    /// <summary>Presses the action key until the character has come near enough and fights.</summary>
    public static void Attack(this Playthrough play)
    {
        for (int tries = 0; tries < 20 && !play.Game.isBattleMode(); tries++)
        {
            play.Press(KeyCode.Return);
            play.Run(0.4);
        }
        play.Until(() => play.Game.isBattleMode(), seconds: 5);
    }

    /// <summary>Those that float now, oldest first for each character.</summary>
    public static NumberEffect[] Numbers()
    {
        List<NumberEffect> numbers = [];
        Scene.Find(nameof(CharacterNumberEffectList))!.CollectBelow(numbers);
        return [.. numbers];
    }
}
