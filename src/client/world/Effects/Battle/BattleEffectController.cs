namespace gameMainParts;

/// <summary>Passes the events of a fight on to the field display, in the order in which the observers were added.</summary>
public sealed class BattleEffectController
{
    private readonly List<IBattleEffectObserver> m_battleEffectObserver = [];

    public void addObserver(IBattleEffectObserver? obs)
    {
        if (obs is not null && !m_battleEffectObserver.Contains(obs))
        {
            m_battleEffectObserver.Add(obs);
        }
    }

    public void changeBattleMode(bool battle) => m_battleEffectObserver.ForEach(observer => observer.changeBattleMode(battle));

    public void startDamageMeEffect(int attackGroupId, int attackCharaId) =>
        m_battleEffectObserver.ForEach(observer => observer.startDamageMeEffect(attackGroupId, attackCharaId));

    public void startDamageTgtEffect() => m_battleEffectObserver.ForEach(static observer => observer.startDamageTgtEffect());
}
