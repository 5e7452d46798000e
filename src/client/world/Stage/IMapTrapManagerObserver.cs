namespace gameMainParts;

/// <summary>Hears when the player steps on a marked place.</summary>
public interface IMapTrapManagerObserver
{
    void onMapTrapEventNotify(int id, int eventGroupId, int param);

    void offMapTrapEventNotify(int id, int eventGroupId, int param);
}
