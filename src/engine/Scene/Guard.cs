namespace Engine;

/// <summary>Keeps a failure inside the step where it happened: it is logged with its place, and everything else goes on.</summary>
public static class Guard
{
    public static bool Run<T>(T target, string place, Action<T> step)
    {
        try
        {
            step(target);
            return true;
        }
        catch (Exception e)
        {
            Log.Exception($"{target}.{place}", e);
            return false;
        }
    }
}
