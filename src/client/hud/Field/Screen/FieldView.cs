namespace yxMobile;

/// <summary>A view of the field display: it reads the game state in every frame, and rests while there is none.</summary>
public abstract class FieldView : BaseFrameBehaviour
{
    protected sealed override void Frame()
    {
        Refresh(Game);
    }

    protected abstract void Refresh(GameDataSet game);
}
