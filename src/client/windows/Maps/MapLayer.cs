/*
 * Opens a full-screen map view with the 3D UI switched off, watches it in proceed until it reports
 * its end, and switches the 3D UI on again in Closed.
 */
namespace yxMobile;

/// <summary>The logic of a map in three dimensions that fills the screen. The view does the work; this owns its lifetime.</summary>
public abstract class MapLayer<TView>(string typeName, string template) : WindowLayer<TView>(GameDataSet.CTRLMODE_3D_WORLD_MAP, typeName)
    where TView : Behaviour, IMapView
{
    public MODE m_mode;

    public enum MODE
    {
        INIT, WAIT, MAIN, EXIT, ERROR
    }

    public void initialize() => cleanup();

    public void cleanup()
    {
        closeLayer();
        m_mode = MODE.INIT;
    }

    public override bool proceed(float oneFrameSpeed)
    {
        // A missing view counts as ended, just like one whose IsClose is true.
        if (View is not { IsClose: false })
        {
            closeLayer();
            return false;
        }
        // One step a call: INIT, WAIT, then MAIN, where it stays.
        if (m_mode < MODE.MAIN)
        {
            m_mode++;
        }
        return true;
    }

    public override void closeLayer()
    {
        // Needs the view, so it comes before the base closes the layer.
        View?.RestoreCameraMask();
        View?.Close();
        base.closeLayer();
    }

    protected override TView? Open(int param)
    {
        if (Scene.Find("UI Root/SafeArea") is null)
        {
            return null;
        }
        TView view = OpenFullScreen(template);
        MainCameraUtil.EnableUI3D(false);
        m_mode = MODE.INIT;
        return view;
    }

    protected override void Closed() => MainCameraUtil.EnableUI3D(true);
}
