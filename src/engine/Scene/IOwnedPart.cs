namespace Engine;

/// <summary>A plain object that belongs to one component. A copy of the component gets its own copy of it.</summary>
public interface IOwnedPart
{
    /// <param name="inside">Answers the copy's counterpart of a node, component, delegate or list, or the same thing when it lies outside.</param>
    object CopyFor(Func<object?, object?> inside);
}
