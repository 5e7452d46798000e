namespace gameMainParts;

/// <summary>The part of the game that lets the characters around the player move and draws them.</summary>
public sealed class NetworkCharacterManager : IModeGameMainObserver
{
    private const int MostDrawn = 500;

    private DrawObjectManager? _objects;

    public void cleanup() => _objects = Services.Get<DrawObjectManager>(INSTANCEID.DRAWOBJECT_MANAGER);

    public void proceed(float flameTime) => _objects?.proceed(flameTime);

    public void exit()
    {
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
        if (drawType == 0)
        {
            _objects?.draw(MostDrawn, g);
        }
        else
        {
            _objects?.drawShadow(MostDrawn, g);
        }
    }
}
