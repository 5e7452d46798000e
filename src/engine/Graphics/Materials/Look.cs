namespace Engine;

/// <summary>What a shader does with a surface. Each flag is a switch in the programs or in the state of OpenGL.</summary>
[Flags]
internal enum Look
{
    None = 0,

    /// <summary>Sun, shade, rim and shadows; else the plain colour.</summary>
    Lit = 1,

    /// <summary>Pixels below "_Cutoff" are left out.</summary>
    Cutout = 2,

    /// <summary>Mixed by alpha; does not hide what is behind.</summary>
    Blend = 4,

    Add = 8,
    Multiply = 16,

    /// <summary>Solid until the colour's alpha falls below 1, then mixed, without showing its own inside.</summary>
    Fades = 32,

    TwoSided = 64,
    Rim = 128,

    /// <summary>Light comes from a picture of a lit ball.</summary>
    Matcap = 256,

    /// <summary>Shines as metal.</summary>
    Metal = 512,

    /// <summary>A grown hull in "_GlowColor" behind it.</summary>
    Outline = 1024,

    /// <summary>Cut at the rectangle of a panel.</summary>
    Clip = 2048,

    /// <summary>Alpha grows with the distance from the camera, up to "_Distance".</summary>
    NearFade = 4096,

    /// <summary>Alpha of the vertex colours is how much of the sun reaches the place, not how solid it is.</summary>
    SunAlpha = 8192,

    /// <summary>Lit as clouds are: softer, and bright from below.</summary>
    Cloud = 16384,

    /// <summary>Moves and sparkles.</summary>
    Water = 32768,

    /// <summary>Bends with the wind, as many units as the first number of its second texture coordinate says.</summary>
    Wind = 65536,

    /// <summary>Neither tests nor writes depth.</summary>
    OnTop = 131072,

    /// <summary>For the game's post effects: a name, nothing drawn by it.</summary>
    NameOnly = 262144,

    /// <summary>Drawn with the sky program.</summary>
    Sky = 524288,

    /// <summary>Drawn with the projector program.</summary>
    Projected = 1048576,

    /// <summary>Set by values: skin colours or stone.</summary>
    SkinTone = 2097152,

    /// <summary>Set by values: it is half gone.</summary>
    Fading = 4194304,

    Character = Lit | Rim | Fades | SunAlpha,
    Map = Lit | SunAlpha,
    SeeThrough = Blend | Add | Multiply,
}
