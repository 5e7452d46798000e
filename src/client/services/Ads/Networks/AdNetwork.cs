using System.Collections;

namespace yxMobile;

/// <summary>The one way to the network of ads that the program brings. Without one every load fails. Main thread.</summary>
public static class AdNetwork
{
    /// <summary>Seconds until a load has failed. The way into a zone waits for it.</summary>
    public const int Patience = 15;

    /// <summary>Null where ads are not available.</summary>
    public static IAdNetwork? Service { get; set; }

    public static bool IsShowing => Service?.IsShowing == true;

    internal static void Initialize(Action initialized)
    {
        if (Service is { } service)
        {
            service.Initialize(initialized);
        }
        else
        {
            initialized();
        }
    }

    /// <param name="loaded">Called once, whatever the network does.</param>
    internal static void Load(AdKind kind, string adUnitId, Action<INetworkAd?, LoadAdError?> loaded)
    {
        Action<INetworkAd?, LoadAdError?>? waits = loaded;
        if (Service is { } service)
        {
            TbxMainThreadDispatcher.Instance.Enqueue(GiveUp());
            service.Load(kind, adUnitId, Answer);
        }
        else
        {
            Answer(null, new("not available"));
        }

        void Answer(INetworkAd? ad, LoadAdError? error)
        {
            if (Interlocked.Exchange(ref waits, null) is { } first)
            {
                first(ad, error);
            }
            else
            {
                ad?.Destroy(); // nobody waits for it any more
            }
        }

        IEnumerator GiveUp()
        {
            yield return Wait.RealSeconds(Patience);
            Answer(null, new("no answer"));
        }
    }
}
