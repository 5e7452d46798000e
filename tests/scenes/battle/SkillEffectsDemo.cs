using gameMainParts;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Battle;

/// <summary>Every effect of the zones' table, on the own character.</summary>
public sealed class SkillEffectsDemo : PlayDemo
{
    protected override void Steps()
    {
        foreach (Effect effect in Effect.All)
        {
            Act(effect.Key, () => Show(effect));
        }
    }

    /// <summary>The second start comes out of the cache, as most do.</summary>
    private void Show(Effect effect)
    {
        const int Players = GameDataSet.OBJECT_GROUP_PC;
        AttackKeepAndEffect battle = FightPlay.Battle;
        int me = Play.Game.m_myCharacterId;
        for (int start = 0; start < 2; start++)
        {
            Array.ForEach(Effect.All, other => battle.stopEffect3D(other.Id, Players, me));
            Play.Run();
            battle.startEffect3D(effect.Id, 100, default, Players, me, AttackKeepAndEffect.UntilItEnds);
            Play.Until(() => battle.findEffect3D(effect.Id, Players, me)!.m_model.isModelCreatedAll());
        }
        Play.Run(effect.Loops ? 2.5 : 0.25);
    }
}
