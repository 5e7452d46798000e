namespace observer;

/// <summary>May refuse an action of the player before it is sent.</summary>
public interface IActionCommandObserver
{
    /// <returns>False: nothing is sent.</returns>
    bool clientActionCommandNotify(int actionGroupId, int actionId, int actionParam, string actionName);
}
