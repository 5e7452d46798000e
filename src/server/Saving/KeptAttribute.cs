namespace Server;

/// <summary>
/// A member that is kept between two starts although its class is <see cref="NotKeptAttribute"/> or an <see cref="IFeature"/>. With a name it also
/// says how a member or a class is called in files that were written before it was renamed.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Property | AttributeTargets.Field)]
public sealed class KeptAttribute(string name = "") : Attribute
{
    public string Name => name;
}
