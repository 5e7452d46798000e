namespace gameMainParts;

/// <summary>The part of the game that lets the characters around the player move and draws them.</summary>
public sealed class NetworkCharacterManager : IModeGameMainObserver
{
    private const int MostDrawn = 500;

    public void cleanup()
    {
    }

    public void proceed(float flameTime) => Objects.proceed(flameTime);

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
            Objects.draw(MostDrawn, g);
        }
        else
        {
            Objects.drawShadow(MostDrawn, g);
        }
    }
}
