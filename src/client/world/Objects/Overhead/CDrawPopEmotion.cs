namespace gameMainParts;

/// <summary>Feelings over the heads.</summary>
public sealed partial class CDrawPopEmotion : IModeGameMainObserver, IActionCommandObserver, IDrawObjectObserver
{
    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();

    public bool clientActionCommandNotify(int actionGroupId, int actionId, int actionParam, string actionName) => NotBuilt.Yet<bool>();

    public void createNotify(DrawObjectManagerObject dobj) => NotBuilt.Yet();

    public void updateNotify(DrawObjectManagerObject dobj) => NotBuilt.Yet();

    public void deleteNotify(DrawObjectManagerObject dobj) => NotBuilt.Yet();
}
