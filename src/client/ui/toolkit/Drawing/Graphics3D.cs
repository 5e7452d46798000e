namespace yxMobile;

/// <summary>The one that every drawing step gets. What it once drew, the scene draws now.</summary>
public sealed class Graphics3D : Graphics
{
    public const int PATTR_BLEND_HALF = 1, PATTR_BLEND_ADD = 2, PATTR_COLORKEY = 3;

    public const int PDATA_NORMAL_NONE = 1, PDATA_COLOR_PER_COMMAND = 2, PDATA_TEXURE_COORD_NONE = 3, PDATA_COLOR_PER_FACE = 4, PDATA_COLOR_NONE = 5,
        PDATA_TEXURE_COORD = 6, PDATA_POINT_SPRITE_PARAMS_PER_VERTEX = 7, PDATA_POINT_SPRITE_PARAMS_PER_CMD = 8;

    public const int PRIMITIVE_QUADS = 1, PRIMITIVE_POINTS = 2, PRIMITIVE_LINES = 3, PRIMITIVE_TRIANGLES = 4, PRIMITIVE_POINT_SPRITES = 5;
    public const int POINT_SPRITE_PIXEL_SIZE = 1, POINT_SPRITE_PERSPECTIVE = 2, POINT_SPRITE_LOCAL_SIZE = 3;
}
