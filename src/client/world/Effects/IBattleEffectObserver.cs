namespace gameMainParts;

/// <summary>Hears when a fight begins and ends.</summary>
public interface IBattleEffectObserver;
