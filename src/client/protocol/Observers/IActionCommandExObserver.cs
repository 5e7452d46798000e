namespace observer;

/// <summary>The same for actions with more to say.</summary>
public interface IActionCommandExObserver
{
    /// <returns>False: nothing is sent.</returns>
    bool clientActionCommandNotifyEx(int actionGroupId, int actionId, int actionParam1, int actionParam2, int actionParam3,
        long actionParam4, int targetGroup, int targetId, string exParam, string actionName);
}
