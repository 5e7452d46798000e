namespace yxMobile;

/// <summary>The event that runs now.</summary>
public sealed partial class EventDataSet;
