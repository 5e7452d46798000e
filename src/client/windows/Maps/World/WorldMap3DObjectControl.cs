/*
 * Builds a rig of nested nodes: a target that slides over the map, a zoom node above it that rises
 * and sinks, and a camera behind that looks back at the target. StartLoadMapObject swaps the
 * area's model and gathers its materials, to which SetCameraZ then gives a fog that fits the
 * height. Callers set goals for zoom and position; Frame eases towards them over the following
 * frames. A fresh model gets its fog with the next SetCameraZ, so zoom has to be set after
 * loading.
 */
namespace yxMobile;

/// <summary>The model of one area of the world and the camera over it, on a layer that nothing else uses.</summary>
public sealed class WorldMap3DObjectControl : Behaviour
{
    /// <summary>
    /// Camera mask and renderers both use this number; a model left on another layer would not be
    /// drawn by this camera.
    /// </summary>
    internal const int Layer = 24;
    private const float CameraBack = 170, Arrived = 10;

    private static readonly Property s_fogNear = "_FogNear", s_fogFar = "_FogFar";

    /// <summary>
    /// Heights at rates 0 and 1. With the camera 170 behind, it looks down at about 22° at rate 0
    /// and 63° at rate 1, so zooming also tilts.
    /// </summary>
    private readonly float m_cameraZoomMin = 70, m_cameraZoomMax = 330, m_moveSpeedRate = 0.3f;

    /// <summary>Where the camera may look, in x and z.</summary>
    private readonly RectF m_scrollRect = new(-260, -180, 520, 360);

    private readonly Node m_transCamera, m_transCameraZoom;
    private readonly List<Material> m_mapMaterials = [];
    private float m_currentRate, m_tweenStartRate, m_tweenGoalRate, m_tweenTime, m_currentTime;
    private bool m_isTween, m_isCameraMove;
    private Vector3 m_moveTargetPos;

    private WorldMap3DObjectControl(Node root)
    {
        m_transMap = new("Map", root);
        m_transCamera = new("CameraTarget", root);
        m_transCameraZoom = new("Zoom", m_transCamera);
        Camera = AddCamera(m_transCameraZoom);
        Camera.Node.LocalPosition = new(0, 0, -CameraBack);
    }

    public Camera Camera { get; }

    /// <summary>Holds the model.</summary>
    public Node m_transMap { get; }

    public Node? m_mapObject { get; private set; }

    public static WorldMap3DObjectControl Create()
    {
        var root = new Node("WorldMap3DObject");
        return root.Add(new WorldMap3DObjectControl(root));
    }

    /// <summary>Sees nothing but models of the world.</summary>
    internal static Camera AddCamera(Node place) => new Node("Camera", place).Add(new Camera
    {
        Depth = MainCameraUtil.CAMERA_DEPTH_UI3D_CAMERA,
        Mask = 1u << Layer,
        Background = Tones.Map.Haze,
        Mood = LightMood.Day,
        Near = 10,
        Far = 6000,
    });

    /// <returns>False when the area has no model.</returns>
    public bool StartLoadMapObject(int mapId)
    {
        // The old model goes first, so after a result of false there is none at all.
        Scene.DestroyNow(m_mapObject);
        m_mapObject = null;
        m_mapMaterials.Clear();
        if (mapId < 0 || BuiltIn.Load<Node>($"WorldMap/area{mapId}") is not { } model)
        {
            return false;
        }
        m_mapObject = model.Copy(m_transMap);
        List<Renderer> renderers = [];
        m_mapObject.CollectBelow(renderers);
        foreach (Renderer renderer in renderers)
        {
            renderer.Node.Layer = Layer;
            m_mapMaterials.AddRange(renderer.Shared.OfType<Material>());
        }
        return true;
    }

    /// <param name="rate">0 is the nearest; above 1 the camera goes beyond its usual height.</param>
    public void SetCameraZ(float rate)
    {
        m_currentRate = rate;
        // Lerp extrapolates: rate 1.25 gives 70 + 260 * 1.25 = 395. The fog moves along, here to
        // 875 and 1225.
        m_transCameraZoom.LocalPosition = new(0, float.Lerp(m_cameraZoomMin, m_cameraZoomMax, rate), 0);
        Camera.Node.LookAt(m_transCamera.Position);
        foreach (Material material in m_mapMaterials)
        {
            material.Set(s_fogNear, 500 + 300 * rate);
            material.Set(s_fogFar, 1100 + 100 * rate);
        }
    }

    /// <summary>
    /// With a time of 0 or less the goal is set at once and no tween runs, so Frame never divides
    /// by a zero time.
    /// </summary>
    public void SetTweenCameraZ(float startRate, float goalRate, float time)
    {
        (m_tweenStartRate, m_tweenGoalRate, m_tweenTime) = (startRate, goalRate, time);
        (m_currentTime, m_isTween) = (0, time > 0);
        SetCameraZ(m_isTween ? startRate : goalRate);
    }

    [Spare]
    public void AddZoom(float rate) => SetCameraZ(Math.Clamp(m_currentRate + rate, 0, 1));

    public Vector3 GetCameraPos() => m_transCamera.LocalPosition;

    /// <summary>
    /// Jumps without easing or clamping. The target is set too, or a move still under way would
    /// pull the camera back.
    /// </summary>
    public void SetCameraPos(Vector3 pos) => m_transCamera.LocalPosition = m_moveTargetPos = pos;

    /// <summary>
    /// Adds to the target, not to where the camera is now, so that steps arriving during the easing
    /// add up in full.
    /// </summary>
    public void AddCameraPos(Vector3 delta) => MoveCameraPos(m_moveTargetPos + delta);

    public void MoveCameraPos(Vector3 pos)
    {
        // The rect's Y and Height stand for z: x stays within -260 to 260, z within -180 to 180.
        m_moveTargetPos = pos with
        {
            X = Math.Clamp(pos.X, m_scrollRect.X, m_scrollRect.X + m_scrollRect.Width),
            Z = Math.Clamp(pos.Z, m_scrollRect.Y, m_scrollRect.Y + m_scrollRect.Height),
        };
        m_isCameraMove = true;
    }

    /// <returns>Where a point of the screen lies on the map's ground; null above the horizon.</returns>
    public Vector3? GroundAt(Vector2 screen)
    {
        Ray ray = Camera.ScreenRay(screen.X, screen.Y);
        // Follows the ray down to height 0: from 330 up with a downward part of -0.6 that is 550
        // along it.
        return ray.Direction.Y < 0 ? ray.At(-ray.Origin.Y / ray.Direction.Y) : null;
    }

    protected override void Frame()
    {
        if (m_isTween)
        {
            m_currentTime = Math.Min(m_currentTime + FrameTime.Delta, m_tweenTime);
            m_isTween = m_currentTime < m_tweenTime;
            SetCameraZ(float.Lerp(m_tweenStartRate, m_tweenGoalRate, m_currentTime / m_tweenTime));
        }
        if (m_isCameraMove)
        {
            // Covers 0.3 of the rest in a frame: 100 becomes 70, then 49. Once the rest is 10 or
            // less, one last step is made and the camera stays slightly short of the target.
            Vector3 rest = m_moveTargetPos - GetCameraPos();
            m_isCameraMove = rest.Length() > Arrived;
            m_transCamera.LocalPosition += rest * m_moveSpeedRate;
        }
    }
}
