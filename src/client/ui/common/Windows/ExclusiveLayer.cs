namespace yxMobile;

/// <summary>What most windows in the world have in common.</summary>
/// <param name="type">One of the CTRLMODE constants of the game state.</param>
public abstract class ExclusiveLayer(int type, string typeName) : IExclusiveLayer
{
    public int getType() => type;

    public string getTypeName() => typeName;

    public virtual bool isOpenLayer() => false;

    public abstract bool openLayer(int param);

    public virtual void closeLayer()
    {
    }

    public virtual void exitLayer()
    {
    }

    public virtual bool keyEventProceed(MultiKeyInput mkeyInput) => isOpenLayer();

    public virtual bool proceed(float oneFrameSpeed) => isOpenLayer();

    public virtual bool isReturnMenu() => false;

    public virtual void draw(Graphics g)
    {
    }

    public virtual void rotateSetting()
    {
    }
}
