namespace yxMobile;

/// <summary>What the windows that change equipment have in common: their lists remember how they are sorted, and no dialog outlives them.</summary>
public abstract class ForgeLayer<TView>(int type, string typeName) : WindowLayer<TView>(type, typeName) where TView : ForgeWindowControl
{
    protected override bool ToleratesSecondOpen => true;

    public override void closeLayer()
    {
        View?.SaveStateSort();
        base.closeLayer();
        Game.m_thumbnailImage.delete();
    }
}
