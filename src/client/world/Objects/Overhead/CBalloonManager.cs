namespace gameMainParts;

/// <summary>What characters say.</summary>
public sealed partial class CBalloonManager : IModeGameMainObserver, IDrawObjectObserver
{
    /// <summary>Shows a line over the one who speaks.</summary>
    /// <param name="checkTime">An old line shows no more.</param>
    /// <param name="subColor">0xAARRGGBB; 0 for none.</param>
    /// <param name="showSec">Seconds.</param>
    /// <param name="pos">Where it was spoken.</param>
    public bool addBalloon(ChatLine line, bool checkTime, int characterGroupId, int subColor, int showSec, Vector3D pos, int range) => NotBuilt.Yet<bool>();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();

    public void createNotify(DrawObjectManagerObject dobj) => NotBuilt.Yet();

    public void updateNotify(DrawObjectManagerObject dobj) => NotBuilt.Yet();

    public void deleteNotify(DrawObjectManagerObject dobj) => NotBuilt.Yet();
}
