namespace yxMobile;

/// <summary>A view of the field display: it reads the game state in every frame, and rests while there is none.</summary>
public abstract class FieldView : BaseFrameBehaviour
{
    protected static GameDataSet? Game => Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET);

    protected static DrawObjectManager Objects => Services.Get<DrawObjectManager>(INSTANCEID.DRAWOBJECT_MANAGER);

    protected sealed override void Frame()
    {
        if (Game is { } game)
        {
            Refresh(game);
        }
    }

    protected abstract void Refresh(GameDataSet game);
}
