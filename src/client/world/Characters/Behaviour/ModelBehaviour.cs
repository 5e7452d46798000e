namespace yxMobile;

/// <summary>Comes with every model's package and tells its kind. On a character it runs the tint and the fading.</summary>
public sealed partial class ModelBehaviour : Behaviour
{
    public Type typeFlag;
    public float modelScale = 1;

    /// <summary>The scale that it had when it started.</summary>
    public float modelDefaultScale = 1;

    /// <summary>It stands in a photograph of the real world, and gets no tint.</summary>
    public bool m_isAR;
    public List<SceneObjectParam> sceneObjectParams = [];

    private CharaAmbient? _ambient;

    /// <summary>The low byte is a code, the bits above it are flags.</summary>
    public enum Type
    {
        Player = 1,
        NPC = 2,
        Monster = 3,
        MapObj = 4,
        MaskCharacter = 0xFF,
        TargetCircle = 0x100,
        Effect = 0x200,
        MaskEffect = 0xF00,
        HairItem = 0x1000,
        EquipItem = 0xF0000,
        MaskItem = 0xFF000,
    }

    public enum AmbientMode
    {
        Map,
        White,
        FixedColor,
    }

    public enum ModelScaleType
    {
        NORMAL,
        MALE,
        FEMALE,
    }

    public static Colour mapFogColor { get; private set; }

    public static float mapFogNear { get; private set; } = 1;

    public static float mapFogFar { get; private set; } = 1000;

    /// <summary>Null for what is no character. Made on first use, so that an alpha given before the first frame is kept.</summary>
    public CharaAmbient? charaAmbient => (typeFlag & Type.MaskCharacter) == 0 ? null : _ambient ??= new(this);

    public static void SetMapFogParameter(Colour color, float near, float far) => (mapFogColor, mapFogNear, mapFogFar) = (color, near, far);

    public static void ApplyMapFog(Material material)
    {
        material.Set("_FogColor", mapFogColor);
        material.Set("_FogNear", mapFogNear);
        material.Set("_FogFar", mapFogFar);
    }

    public T? GetParam<T>() where T : SceneObjectParam
    {
        foreach (SceneObjectParam param in sceneObjectParams)
        {
            if (param is T found)
            {
                return found;
            }
        }
        return null;
    }

    [Spare]
    public T[] GetParams<T>() where T : SceneObjectParam => [.. sceneObjectParams.OfType<T>()];

    public T AddParam<T>() where T : SceneObjectParam, new()
    {
        T param = new();
        sceneObjectParams.Add(param);
        return param;
    }

    [Spare]
    public void RemoveParam(SceneObjectParam param) => sceneObjectParams.Remove(param);

    /// <param name="force">At once, without fading.</param>
    public void SetCharaCurrentAlpha(float a, bool force) => charaAmbient?.setCurrentAlpha(a, force);

    public float getCharaCurrentAlpha() => charaAmbient?.getCurrentAlpha() ?? 1;

    /// <summary>Has the next frame look at all surroundings anew and tint every renderer.</summary>
    public void UpdateCharaAmbientForced(float alpha = 1, bool force = false)
    {
        charaAmbient?.FirstSetting();
        charaAmbient?.setCurrentAlpha(alpha, force);
    }

    public bool isShaderCharacterAlpha() => charaAmbient?.isShaderCharacterAlpha() ?? false;

    /// <summary>Call after the node's tag has changed.</summary>
    public void setupPlayer() => charaAmbient?.setupPlayer();

    public CharaAmbient? getCharaAmbient() => charaAmbient;

    protected override void Copied() => (_ambient, sceneObjectParams) = (null, []);

    protected override void Started()
    {
        charaAmbient?.Start();
        modelDefaultScale = modelScale;

        // What is no character has nothing to do in a frame.
        Enabled = charaAmbient is not null;
    }

    protected override void Frame()
    {
        CharacterParam? param = GetParam<CharacterParam>();
        _ambient?.Update(param?.ambientMode ?? AmbientMode.Map, param?.fixedColor ?? Colour.White);
    }
}
