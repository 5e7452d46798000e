namespace Widgets;

/// <summary>How the shader reads the texture of a quad. The numbers stand in the shader too.</summary>
internal enum QuadLook : byte
{
    /// <summary>Colours that are already multiplied with their alpha.</summary>
    Premultiplied = 0,

    /// <summary>The red channel is the alpha of a plain colour.</summary>
    Glyph = 1,

    /// <summary>Colours beside their alpha.</summary>
    Straight = 2,

    /// <summary>No texture.</summary>
    Plain = 3,
}
