namespace yxMobile;

/// <summary>The speech balloons at the edge of the screen, one after the other.</summary>
public sealed partial class BalloonUIController
{
    public void Show(long key, BalloonUIView.Data data) => NotBuilt.Yet();

    public void Delete(long key) => NotBuilt.Yet();

    public void SetVisible(long key, bool visible) => NotBuilt.Yet();

    public void SetVisibleAll(bool visible) => NotBuilt.Yet();

    public bool HasView(long key) => NotBuilt.Yet<bool>();

    /// <summary>Builds it into <see cref="MainScreen.Overlay"/>.</summary>
    public static BalloonUIController? Create(MainScreen screen) => NotBuilt.Yet<BalloonUIController?>();
}
