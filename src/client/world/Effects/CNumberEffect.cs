/*
 * Takes part in the main game mode and in the life of drawn objects through two observer
 * interfaces, whose calls arrive here beside createEffect, the entry for a new number over a
 * character. The bodies in this part hand over to NotBuilt.Yet and hold no state, so no order of
 * calls is set.
 */
namespace gameMainParts;

/// <summary>The numbers of damage.</summary>
public sealed partial class CNumberEffect : IModeGameMainObserver, IDrawObjectObserver
{
    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();

    public void createNotify(DrawObjectManagerObject dobj) => NotBuilt.Yet();

    public void updateNotify(DrawObjectManagerObject dobj) => NotBuilt.Yet();

    public void deleteNotify(DrawObjectManagerObject dobj) => NotBuilt.Yet();

    /// <summary>Adds a floating number over a character.</summary>
    public void createEffect(int drawType, int groupId, int id, int x, int y, int type, int type2, int data, bool signe, NumberEffect.FontColor color,
        Vector3D? vec3D, int heightType, float cameraDistance) => NotBuilt.Yet();
}
