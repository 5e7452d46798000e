namespace yxMobile;

/// <summary>The gestures that the character knows.</summary>
public sealed partial class CharacterEmoteDataSet;
