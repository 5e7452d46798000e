namespace yxMobile;

/// <summary>The base of every view.</summary>
public class BaseFrameBehaviour : Behaviour
{
    /// <summary>The view takes input now: no dialog of its own lies above it.</summary>
    public virtual bool CheckFocus() => false;

    /// <summary>For those who ask by a named operation; no answer means no.</summary>
    public sealed class CheckFocusResult
    {
        public bool result;
    }
}
