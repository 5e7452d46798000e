namespace gameMainParts;

/// <summary>Tells others of fights.</summary>
public sealed partial class BattleEffectController
{
    public void addObserver(IBattleEffectObserver observer) => NotBuilt.Yet();
}
