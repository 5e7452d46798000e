namespace yxMobile;

/// <summary>Stands in for the running game where the gacha's pages are shown alone: a manager with samples.</summary>
public sealed class GachaDummyContorl : Behaviour
{
    private static ItemGachaManager? s_manager;

    public static ItemGachaManager InstanceItemGachaManager
    {
        get
        {
            if (s_manager is null)
            {
                s_manager = new();
                s_manager.cleanup();
                s_manager.makeDummyData();
            }
            return s_manager;
        }
    }

    /// <summary>Forgets the samples.</summary>
    public static void Reset() => s_manager = null;

    protected override void Frame() => s_manager?.proceed(FrameTime.RealDelta);
}
