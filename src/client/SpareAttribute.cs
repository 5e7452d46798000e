namespace yxMobile;

/// <summary>
/// Marks an operation or a class that is offered and complete, but that nothing in the client calls yet, or only others with this mark.
/// Who calls it first takes the mark away.
/// </summary>
/// <remarks>Only tools look for it: so it has its own mark.</remarks>
[Spare]
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Interface | AttributeTargets.Enum | AttributeTargets.Delegate
    | AttributeTargets.Method | AttributeTargets.Property, Inherited = false)]
public sealed class SpareAttribute : Attribute;
