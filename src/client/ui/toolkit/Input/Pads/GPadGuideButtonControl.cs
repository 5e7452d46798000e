namespace yxMobile;

/// <summary>A guide that shows nothing by itself.</summary>
[Spare]
public class GPadGuideButtonControl : Behaviour;
