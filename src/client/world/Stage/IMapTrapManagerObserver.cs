namespace gameMainParts;

/// <summary>Hears when the player steps on a marked place.</summary>
public interface IMapTrapManagerObserver;
