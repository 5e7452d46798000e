namespace Server;

/// <summary>Begins anew with each start of the world: a member, or a class but for its members that are <see cref="KeptAttribute"/>.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Property | AttributeTargets.Field)]
public sealed class NotKeptAttribute : Attribute;
