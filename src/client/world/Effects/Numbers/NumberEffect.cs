namespace gameMainParts;

/// <summary>The view of one floating number: a plate, a word and a row of digits that face the camera.</summary>
public sealed class NumberEffect : Behaviour
{
    private const int FirstDepth = 3;
    private const float LoneWordY = -30;

    /// <summary>The distance at which a unit of the number is one of the world, and the two between which it keeps its size on the screen.</summary>
    private const float EvenDistance = 870, NearDistance = 60, FarDistance = 700;

    /// <summary>Of a digit's width: its picture has air and an outline on both sides, which neighbours share.</summary>
    private const float DigitAdvance = 0.72f;

    private static readonly string[] s_plates = ["", "BATTLE_DAMAGE01_003", "BATTLE_DAMAGE01_001", "BATTLE_DAMAGE01_004", "BATTLE_DAMAGE01_002", ""];
    private static readonly string[] s_words =
        ["", "FONT_NUM_YELLOW_CRITICAL", "FONT_NUM_RED_CRITICAL", "FONT_NUM_YELLOW_EXP", "FONT_NUM_GUARD", "FONT_NUM_COUNTER"];
    private static readonly FontNumberMap[] s_fonts = [.. Enum.GetNames<FontColor>()[..^1].Select(static colour => new FontNumberMap($"FONT_NUM_{colour}"))];

    private readonly Node m_back, m_front;
    private readonly Widget m_widget;
    private readonly NumberMotion _motion;
    private Camera? m_targetCamera;
    private Vector3 m_basePosition;
    private float m_moveX, m_alphe, m_scale = 1;

    /// <summary>It has stood in its place for a frame, so that its scaler knows the distance.</summary>
    private bool _isPlaced;

    internal NumberEffect(Node root, Vector2 offset)
    {
        m_widget = root.Widget();
        m_widget.Alpha = 0; // until it is told its place
        offset /= LayoutObject.AdjustBaseScale; // numbers stay on their character, on a screen of any size
        Node scaler = root.Add("Scaler", offset.X, offset.Y);
        scaler.Add(new AutoScalerByCameraDistance
        {
            MainCamera = MainCameraUtil.getNormalCameraObject()?.Get<Camera>() ?? Camera.Main,
            m_evenDistance1 = EvenDistance,
            m_clampMin1 = NearDistance,
            m_clampMax1 = FarDistance,
        });
        _motion = scaler.Add("Motion").Add<NumberMotion>();
        m_back = _motion.Node.Add("Back");
        m_front = _motion.Node.Add("Front");
    }

    public enum FontColor
    {
        BLUE, GRAY, GREEN, RED, WHITE, YELLOW, MAX
    }

    public enum BackType
    {
        NONE, NORMAL, MISS, SKILL, HEAL, GUARD, COUNTERATTACK
    }

    public enum MessageType
    {
        NONE, CRITICAL_YEL, CRITICAL_RED, EXP, GUARD, COUNTER
    }

    public string m_frontData { get; private set; } = "";

    public MessageType m_msgType { get; private set; }

    public void Init(FontColor fontColor, string frontData, BackType backType, MessageType msgType)
    {
        (m_frontData, m_msgType) = (frontData, msgType);
        int depth = FirstDepth;
        Sprite? plate = backType == BackType.NONE ? null : addSprite(m_back, s_plates[(int)backType], $"backType:{backType}", depth++);
        Sprite? word = msgType == MessageType.NONE ? null : addSprite(m_back, s_words[(int)msgType], $"msgType:{msgType}", depth++);
        if (addFrontData(fontColor, frontData, depth) is { } last)
        {
            Vector3 end = last.Node.LocalPosition;
            if (msgType == MessageType.EXP)
            {
                word!.Pivot = Pivot.TopLeft;
                word.Node.LocalPosition = end + new Vector3(last.Width / 2f, last.Height / 2f, 0);
            }
            else
            {
                word?.Node.LocalPosition = new(0, last.Height * DigitAdvance, 0);
            }
            if (backType == BackType.HEAL)
            {
                plate!.Node.LocalPosition = new(-end.X - last.Width * DigitAdvance, 0, 0); // it is a plus sign
            }
        }
        else if (msgType is MessageType.COUNTER or MessageType.GUARD)
        {
            word!.Node.LocalPosition = new(0, LoneWordY, 0);
        }

        _motion.Fired = msgType switch
        {
            MessageType.EXP => NumberMotion.Trigger.None,
            MessageType.CRITICAL_YEL => NumberMotion.Trigger.Trig_Critical,
            _ when backType == BackType.HEAL => NumberMotion.Trigger.Trig_Heal,
            MessageType.GUARD or MessageType.COUNTER => NumberMotion.Trigger.None,
            _ => backType == BackType.MISS ? NumberMotion.Trigger.None : NumberMotion.Trigger.Trig_Damage,
        };
    }

    /// <summary>Each frame. The place is in the engine's space.</summary>
    public void UpdateParam(float pos_x, float pos_y, float pos_z, float moveX, float alpha, float scale)
    {
        m_basePosition = new(pos_x, pos_y, pos_z);
        (m_moveX, m_alphe, m_scale) = (moveX, alpha, scale);
    }

    protected override void Started() => m_targetCamera = ZQUITools.FindUI3DCamera();

    protected override void LateFrame()
    {
        if ((m_targetCamera.Live() ? m_targetCamera : Camera.Main)?.Node is { } eye)
        {
            Node.Position = m_basePosition - m_moveX * eye.Right;
            Node.LocalScale = new(m_scale);
            Node.Rotation = eye.Rotation;
        }
        m_widget.Alpha = _isPlaced ? m_alphe : 0;
        _isPlaced = m_alphe > 0;
    }

    private static Sprite addSprite(Node parent, string spriteName, string name, int depth)
    {
        Sprite sprite = parent.Add(name).Sprite(spriteName, depth);
        sprite.SizeToPicture();
        return sprite;
    }

    /// <returns>The last digit; null when nothing of the text can be drawn.</returns>
    private Sprite? addFrontData(FontColor colour, string frontData, int depth)
    {
        Sprite? last = null;
        float width = 0;
        foreach (char sign in frontData)
        {
            if (s_fonts[(int)colour].getSpriteName(sign) is { Length: > 0 } spriteName)
            {
                last = addSprite(m_front, spriteName, $"num_{sign}", depth);
                float advance = last.Width * DigitAdvance;
                last.Node.LocalPosition = new(width + advance / 2, 0, 0);
                width += advance;
            }
        }
        foreach (Node digit in m_front.Children)
        {
            digit.LocalPosition -= new Vector3(width / 2, 0, 0);
        }
        return last;
    }

    /// <summary>The sprites of one colour's digits and signs.</summary>
    private sealed class FontNumberMap(string prefix)
    {
        private readonly Dictionary<char, string> m_charSpriteNameMap = "0123456789,.-+/".ToDictionary(static sign => sign, sign => prefix + sign switch
        {
            ',' => "_COMMA",
            '.' => "_DOT",
            '-' => "_MINUS",
            '+' => "_PLUS",
            '/' => "_SLASH",
            _ => $"_{sign}",
        });

        public string getSpriteName(char sign) => m_charSpriteNameMap.GetValueOrDefault(sign, "");
    }
}
