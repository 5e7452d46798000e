namespace yxMobile;

/// <summary>Marks an operation or a class that is offered and complete, but that nothing in the client calls yet.
/// Who calls it first takes the mark away.</summary>
[Spare]
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Interface | AttributeTargets.Enum | AttributeTargets.Delegate
    | AttributeTargets.Method | AttributeTargets.Property, Inherited = false)]
public sealed class SpareAttribute : Attribute;
