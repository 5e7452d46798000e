namespace yxMobile;

/// <summary>Asks a view whether it takes input now.</summary>
public sealed class ViewFocus
{
    private readonly BaseFrameBehaviour.CheckFocusResult _answer = new();

    /// <param name="view">Without one there is nobody who could say no.</param>
    /// <param name="methodName">An operation of the view's node to ask instead of its own test; no answer means no.</param>
    public bool Holds(BaseFrameBehaviour? view, string methodName = "")
    {
        if (!view.Live())
        {
            return true;
        }
        if (methodName.Length == 0)
        {
            return view.CheckFocus();
        }
        _answer.result = false;
        view.Node.Tell(methodName, _answer);
        return _answer.result;
    }
}
