namespace yxMobile;

/// <summary>Lifts everything below to the depth at which the template was opened.</summary>
public sealed class ZQAddDepth : Behaviour
{
    protected override void Started() => ZQUITools.AddDepthChild(Node, ZQUITools.GetDepth(Node));
}
