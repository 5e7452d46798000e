namespace yxMobile;

/// <summary>A guide that shows nothing by itself.</summary>
public class GPadGuideButtonControl : Behaviour;
