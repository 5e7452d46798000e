namespace Engine;

/// <summary>How a voice sounds in this frame.</summary>
/// <param name="Left">Volume of the left side.</param>
/// <param name="Width">How much of a stereo clip's own two sides is left; 0 for none.</param>
internal readonly record struct SoundPlace(float Left, float Right, float Pitch, float Width);
