namespace yxMobile;

/// <summary>On the world's camera: fades characters that come too close to it, and sets up its glow and its sun rays for the zone.</summary>
public sealed class MainCameraBehaviour : Behaviour
{
    /// <summary>What a character fades to; a goal of 0 would end its model.</summary>
    private const float Invisible = 0.000001f;

    private const float VolumeRadius = 20;

    /// <summary>The map itself never fades here, so the volume need not watch it.</summary>
    private const uint MapMask = 1 << MapLayers.Water | 1 << MapLayers.Ground | 1 << MapLayers.Solid | 1 << MapLayers.NeverFaded
        | 1 << MapLayers.Cutout | 1 << MapLayers.Wall;

    /// <summary>Kept by itself, so that no ray that looks for something else meets it.</summary>
    private const int VolumeLayer = 2;

    private Bloom m_bloom = null!;
    private SunShafts m_sunShafts = null!;

    public static MainCameraBehaviour? Find() => MainCameraUtil.getNormalCameraObject()?.Get<MainCameraBehaviour>();

    /// <returns>The character that the collider belongs to, or null.</returns>
    public static Node? SetAlpha(Collider other, float alpha)
    {
        if (other.Node.Layer is MapLayers.Solid or MapLayers.NeverFaded || CharacterOf(other.Node) is not { } character)
        {
            return null;
        }
        if (character.Get<ModelBehaviour>() is { } model)
        {
            if (model.GetParam<CharacterParam>() is not null && model.charaAmbient is { } ambient)
            {
                ambient.m_goalAlpha = alpha == 0 ? Invisible : alpha;
            }
        }
        else if (character.Get<ORVCharacterInfo>() is not null)
        {
            character.Get<ModelColorControl>()?.SetGoalAlpha(alpha);
        }
        return character;
    }

    /// <summary>A photo mode opens or closes: what was faded before shows again.</summary>
    public void UpdateFadeObjList(bool isOpen)
    {
        List<Collider> faded = isOpen ? Game.m_fadeObjList : Game.m_fadeObjListSW;
        foreach (Collider collider in faded.Where(static collider => collider.Live()))
        {
            SetAlpha(collider, 1);
        }
        faded.Clear();
    }

    public void SetEffectBloom(float intensity, float threshold, Colour thresholdColor, int iterations)
    {
        m_bloom.Enabled = true;
        m_bloom.Intensity = intensity;
        m_bloom.Threshold = threshold;
        m_bloom.ThresholdColour = thresholdColor;
        m_bloom.Iterations = iterations;
    }

    public void EnableEffectBloom(bool f) => m_bloom.Enabled = f;

    /// <param name="t">Stands where the sun is.</param>
    public void SetEffectSunShafts(int iterations, Colour color, float blurRadius, float intensity, float maxRadius, Node? t)
    {
        m_sunShafts.Enabled = true;
        m_sunShafts.Iterations = iterations;
        m_sunShafts.Colour = color;
        m_sunShafts.BlurRadius = blurRadius;
        m_sunShafts.Intensity = intensity;
        m_sunShafts.MostRadius = maxRadius;
        m_sunShafts.Sun = t;
    }

    public void EnableEffectSunShafts(bool f) => m_sunShafts.Enabled = f;

    protected override void Created()
    {
        if (Node.Get<Bloom>() is { } bloom) // a photo mode works with a copy of the camera
        {
            (m_bloom, m_sunShafts) = (bloom, Node.Get<SunShafts>()!);
            return;
        }
        m_bloom = Node.Add(new Bloom { Enabled = false });
        m_sunShafts = Node.Add(new SunShafts { Enabled = false });
        Node.Layer = VolumeLayer;
        Node.Add(new Collider { Kind = ColliderKind.Ball, Radius = VolumeRadius, Trigger = true, Mask = ~MapMask });
    }

    protected override void TriggerEnter(Collider other)
    {
        bool isResting = Node.Get<Camera>() is { Enabled: false }; // behind the start screens, whose previews may stand just here
        if (!isResting && SetAlpha(other, 0) is not null && FadeList() is { } faded)
        {
            faded.RemoveAll(static collider => !collider.Live()); // characters that went while they were faded
            faded.Add(other);
        }
    }

    protected override void TriggerLeave(Collider other)
    {
        if (SetAlpha(other, 1) is not null)
        {
            FadeList()?.Remove(other);
        }
    }

    protected override void CameraDrew() => EngineLink.getCommon().onPostRender();

    private static Node? CharacterOf(Node node)
    {
        while (node.Tag != EngineUtil.Tag.character)
        {
            if (node.Parent is not { Parent: not null } parent || parent.Name.Contains("LinkCharacters"))
            {
                return null;
            }
            node = parent;
        }
        return node;
    }

    private static List<Collider>? FadeList() => Game.m_ScreenShotControl.isOpen() || Game.m_screenShot.isOpenLayer() ? Game.m_fadeObjListSW : Game.m_fadeObjList;
}
