namespace yxMobile;

/// <summary>A view of the field display: it reads the game state in every frame, and rests while there is none.</summary>
public abstract class FieldView : BaseFrameBehaviour
{
    protected sealed override void Frame()
    {
        if (Game is { } game)
        {
            Refresh(game);
        }
    }

    protected abstract void Refresh(GameDataSet game);
}
