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
}
