namespace yxMobile;

/// <summary>The sorting layers, from back to front.</summary>
[Spare]
public static class SortingLayerName
{
    public static readonly string[] LayerName_Names = ["Default", "Billboard3D", "FrontUI", .. Enumerable.Range(2, 19).Select(static n => $"FrontUI{n}")];

    /// <summary>The id of each name.</summary>
    public static readonly int[] LayerName_Values = [.. Enumerable.Range(0, LayerName_Names.Length)];
}
