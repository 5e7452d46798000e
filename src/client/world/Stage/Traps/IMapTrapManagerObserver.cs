namespace gameMainParts;

/// <summary>Hears when the own character steps into a trap and out of it.</summary>
public interface IMapTrapManagerObserver
{
    /// <param name="param">Null for a trap without parameters.</param>
    void onMapTrapEventNotify(int id, int eventGroupId, int[]? param);

    void offMapTrapEventNotify(int id, int eventGroupId, int[]? param);
}
