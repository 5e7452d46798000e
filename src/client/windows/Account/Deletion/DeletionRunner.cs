namespace yxMobile;

/// <summary>Runs the deletion of the account for a view, and ends it with that.</summary>
internal sealed class DeletionRunner : Behaviour
{
    private static CAccountDataDeleteWindow? Deletion => Game.m_accountDataDeleteWindow;

    public void Open() => Deletion?.openLayer(0);

    protected override void Frame()
    {
        if (Deletion is { } deletion && deletion.isOpenLayer() && !deletion.proceed(0))
        {
            deletion.closeLayer();
        }
    }

    protected override void Destroyed() => Deletion?.closeLayer();
}
