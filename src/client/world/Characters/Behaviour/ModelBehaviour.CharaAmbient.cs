/*
 * Keeps a character's tint and alpha in step with the ambient volume it stands in, and writes both
 * to its renderers as one colour override. Start must run before the first Update, since it
 * measures the test ball and resets what is remembered. Update then runs once a frame: it handles
 * weather and sun for the player alone, footsteps only after a move, and the tint last. UpdateTint
 * eases the colour and alpha towards their goals and calls setRendererColor when something
 * changed. The override and the renderer list are static and shared by all characters, so they
 * hold nothing between calls that may be relied on.
 */
namespace yxMobile;

public sealed partial class ModelBehaviour
{
    /// <summary>Tints a character with the light of the place where it stands, and fades it in and out.</summary>
    public sealed partial class CharaAmbient(ModelBehaviour owner)
    {
        /// <summary>
        /// Squared distance, so a move of less than 0.00001 since the last update counts as
        /// standing still.
        /// </summary>
        private const float StillSquared = 1e-10f;
        /// <summary>
        /// Applied per frame whatever its length, unlike the alpha, which follows the frame time.
        /// </summary>
        private const float TintShareEachFrame = 0.1f;
        private const float TintSnap = 0.1f;
        private const float FadesPerSecond = 6;
        private const float AlphaSnap = 0.05f;

        private static readonly Property s_colour = "_Color";
        private static readonly Overrides s_tint = new();
        /// <summary>
        /// Scratch list: whoever fills it through CollectRenderers clears it after use, which also
        /// lets go of the renderers.
        /// </summary>
        private static readonly List<Renderer> s_renderers = new(100);

        public readonly Node m_sceneObject = owner.Node;
        /// <summary>
        /// The ambient volume found by the last look. It is used again while the character stands
        /// still, which spares the test.
        /// </summary>
        public Collider? m_nowHitCol;
        public float m_nowHeight;

        /// <summary>Of the ball that is tested against the map's volumes.</summary>
        public float m_nRadius;

        /// <summary>The next update looks at everything anew and applies it without easing.</summary>
        public bool m_bFirst = true;
        public Colour m_current = Colour.White;
        public Colour m_goal = Colour.White;
        public Vector3 m_lastCheckPos = new(-1000);
        public float m_currentAlpha;
        public float m_goalAlpha;
        public bool m_isPlayer;
        public StompSmoke? m_stompSmoke;

        public Colour GoalColor => m_goal;

        public void Start()
        {
            List<Collider> colliders = [];
            m_sceneObject.CollectBelow(colliders, inactiveToo: true);
            Collider? body = colliders.Find(static c => c.Kind == ColliderKind.Ball && c.Name.Contains("Body", StringComparison.Ordinal));
            // The ball's scale serves as its radius. Without such a collider it is 0, and the
            // volumes are tested with a point.
            m_nRadius = body?.Node.LocalScale.X ?? 0;
            m_bFirst = true;
            m_nowHitCol = m_nowHitWeatherCollider = m_nowHitStompCollider = m_nowHitDLightCollider = null;
            m_nowHeight = m_sceneObject.Position.Y;
            TakeZoneLight();
            m_stompSmoke = m_sceneObject.Get<StompSmoke>();
            setupPlayer();
        }

        public void Update(AmbientMode ambientMode, Colour fixedColor)
        {
            Vector3 place = m_sceneObject.Position;
            bool lookAround = m_bFirst || Vector3.DistanceSquared(place, m_lastCheckPos) >= StillSquared;
            // Tested even when standing still, because the world's weather can change and the sun
            // has to go on easing.
            if (m_isPlayer)
            {
                UpdateWeather(place);
                UpdateSun(place, ambientMode);
            }
            if (lookAround)
            {
                UpdateFootsteps(place);
            }
            UpdateTint(lookAround ? VolumeAt(place, MapLayers.AmbientVolume) : m_nowHitCol, ambientMode, fixedColor);
            // These three come last: the steps above read m_bFirst to skip easing, and
            // UpdateFootsteps needs the previous height to measure a fall.
            m_bFirst = false;
            m_nowHeight = place.Y;
            m_lastCheckPos = place;
        }

        public void setupPlayer() => m_isPlayer = m_sceneObject.Tag.Contains("Player", StringComparison.Ordinal);

        /// <param name="force">At once, without fading.</param>
        public void setCurrentAlpha(float alpha, bool force = false)
        {
            m_goalAlpha = alpha;
            if (force && m_currentAlpha != alpha)
            {
                m_currentAlpha = alpha;
                setRendererColor();
            }
        }

        public float getCurrentAlpha() => m_currentAlpha;

        public void FirstSetting() => m_bFirst = true;

        public void setRendererColor()
        {
            m_current = m_current.WithAlpha(m_currentAlpha);
            // In AR the override is plain white, though m_current is still kept up to date.
            s_tint.Set(s_colour, owner.m_isAR ? Colour.White : m_current);
            foreach (Renderer renderer in CollectRenderers())
            {
                renderer.Override(s_tint);
            }
            s_renderers.Clear();
        }

        /// <returns>1 or 2 for the two families of shaders that can fade a character; else 0.</returns>
        public int getShaderType()
        {
            int type = 0;
            foreach (Renderer renderer in CollectRenderers())
            {
                foreach (Material? material in renderer.Shared)
                {
                    // The first material of a known family decides; later ones and empty material
                    // slots change nothing.
                    type = type == 0 && material is not null ? ShaderTypeOf(material.Shader.Name) : type;
                }
            }
            s_renderers.Clear();
            return type;
        }

        public bool isShaderCharacterAlpha() => getShaderType() != 0;

        private static int ShaderTypeOf(string shader) =>
            shader.ContainsNoCase("CharacterAlpha") || shader.ContainsNoCase("CharacterMatcapToonAlpha") || shader.ContainsNoCase("PORV/PORV_Char_LTN") ? 1
            : shader.ContainsNoCase("PORV/porv_base_orm_chara") ? 2 : 0;

        /// <summary>
        /// From 0 towards 1 it gives 0.1, then 0.19, then 0.271, and jumps to the goal once at most
        /// 0.1 is missing. Without the jump the tiny steps would have all renderers rewritten for
        /// many more frames.
        /// </summary>
        private static float EaseChannel(float now, float goal) => MathF.Abs(goal - now) <= TintSnap ? goal : now + (goal - now) * TintShareEachFrame;

        /// <summary>All but those of the collision markers.</summary>
        private List<Renderer> CollectRenderers()
        {
            m_sceneObject.CollectBelow(s_renderers, inactiveToo: true);
            s_renderers.RemoveAll(static renderer => renderer.Name.ContainsNoCase("null_c"));
            return s_renderers;
        }

        private void UpdateTint(Collider? volume, AmbientMode ambientMode, Colour fixedColor)
        {
            if (m_bFirst)
            {
                m_goalAlpha = 1;
                // Characters of any other group start at alpha 0 and fade in; those without a
                // group and the player's own are opaque from the first frame.
                bool fadesIn = owner.GetParam<CharacterParam>()?.groupID is not (null or 0 or GameDataSet.OBJECT_GROUP_MYSELF);
                m_currentAlpha = fadesIn ? 0 : 1;
            }
            Colour before = m_current;
            if (m_bFirst || volume != m_nowHitCol)
            {
                // Items 3 to 5 are red, green and blue up to 255: "a_b_c_255_51_0" gives (1, 0.2,
                // 0). No volume, or an unreadable name, gives globalColor.
                m_goal = volume is not null && TryItems(volume, first: 3, out Vector3 rgb) ? new(rgb.X / 255, rgb.Y / 255, rgb.Z / 255) : globalColor;
                m_nowHitCol = volume;
            }
            if (ambientMode != AmbientMode.Map)
            {
                m_goal = ambientMode == AmbientMode.White ? Colour.White : fixedColor;
            }
            // The old alpha is carried over, so the comparison with before sees only a change of
            // colour; a running fade is caught by comparing the two alphas.
            m_current = m_bFirst || ambientMode != AmbientMode.Map
                ? m_goal.WithAlpha(before.A)
                : new(EaseChannel(before.R, m_goal.R), EaseChannel(before.G, m_goal.G), EaseChannel(before.B, m_goal.B), before.A);
            if (m_bFirst || m_currentAlpha != m_goalAlpha || m_current != before)
            {
                // A frame of 0.05 s closes 30% of the gap: 0, 0.3, 0.51. The limit of 1 keeps a
                // frame longer than a sixth of a second from overshooting.
                m_currentAlpha += (m_goalAlpha - m_currentAlpha) * MathF.Min(FrameTime.Delta * FadesPerSecond, 1);
                m_currentAlpha = MathF.Abs(m_goalAlpha - m_currentAlpha) <= AlphaSnap ? m_goalAlpha : m_currentAlpha;
                setRendererColor();
            }
        }
    }
}
