namespace gameMainParts;

/// <summary>Hears when a fight begins and ends.</summary>
public interface IBattleEffectObserver
{
    void changeBattleMode(bool battle);

    void startDamageMeEffect(int attackGroupId, int attackCharaId);

    void startDamageTgtEffect();
}
