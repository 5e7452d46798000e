namespace yxMobile;

/// <summary>One of its units covers one pixel, however far it is.</summary>
[Spare]
public sealed class ZQScaleBillboard : ZQBillboard
{
    public void adjustScale(Camera camera) => Node.LocalScale = new(UnitsPerPixel(camera));

    protected override void Adjust(Camera camera) => adjustScale(camera);
}
