namespace Engine;

/// <summary>What a shader does with a surface. Each flag is a switch in the programs or in the state of OpenGL.</summary>
[Flags]
internal enum Look
{
    None = 0,

    /// <summary>Sun, shade, rim and shadows; else the plain colour.</summary>
    Lit = 1 << 0,

    /// <summary>Pixels below "_Cutoff" are left out.</summary>
    Cutout = 1 << 1,

    /// <summary>Mixed by alpha; does not hide what is behind.</summary>
    Blend = 1 << 2,

    Add = 1 << 3,
    Multiply = 1 << 4,

    /// <summary>Solid until the colour's alpha falls below 1, then mixed, without showing its own inside.</summary>
    Fades = 1 << 5,

    TwoSided = 1 << 6,
    Rim = 1 << 7,

    /// <summary>Light comes from a picture of a lit ball.</summary>
    Matcap = 1 << 8,

    /// <summary>Shines as metal.</summary>
    Metal = 1 << 9,

    /// <summary>A grown hull in "_GlowColor" behind it.</summary>
    Outline = 1 << 10,

    /// <summary>Cut at the rectangle of a panel.</summary>
    Clip = 1 << 11,

    /// <summary>Alpha grows with the distance from the camera, up to "_Distance".</summary>
    NearFade = 1 << 12,

    /// <summary>Alpha of the vertex colours is how much of the sun reaches the place, not how solid it is.</summary>
    SunAlpha = 1 << 13,

    /// <summary>Lit as clouds are: softer, and bright from below.</summary>
    Cloud = 1 << 14,

    /// <summary>Moves and sparkles.</summary>
    Water = 1 << 15,

    /// <summary>Bends with the wind, as many units as the first number of its second texture coordinate says.</summary>
    Wind = 1 << 16,

    /// <summary>Nothing is drawn by it: effects of the whole picture and the sky go by such a name.</summary>
    NameOnly = 1 << 17,

    /// <summary>Set by values: skin colours or stone.</summary>
    SkinTone = 1 << 18,

    /// <summary>Set by values: it is half gone.</summary>
    Fading = 1 << 19,

    /// <summary>Set by values: it is clear where it would hide <see cref="SceneLook.InSight"/>, and right before the camera.</summary>
    Opens = 1 << 20,

    Character = Lit | Rim | Fades | SunAlpha,
    Map = Lit | SunAlpha,
    SeeThrough = Blend | Add | Multiply,
}
