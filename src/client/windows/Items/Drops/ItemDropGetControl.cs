/*
 * Runs one notice on a single clock that Play sets to zero. Frame advances the clock, lets Animate
 * derive the plate's place, size and alpha from it, calls Celebrate once after 0.9 s, and ends the
 * notice when its play time is over and no jewel effect still runs. Register puts the view among
 * the templates under Path, from where ItemDropGetManager opens it. The manager activates the node
 * before Play, polls IsPlaying, and calls Stop before it starts another notice.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>One notice of an item that the player got: a plate that slides in, a sound, and sparks for the better ones.</summary>
public sealed class ItemDropGetControl : Behaviour
{
    public const string Path = "ItemDropGet/Legacy/ItemDropGet";

    /// <summary>Seconds until the sound and the sparks.</summary>
    private const float T1_TIME_EVENT_0 = 0.9f;
    private const int JewelEffect = 1, SecondEffect = 2, AboveMiddle = 178, SlideWay = 160, JewelHeight = 50;
    /// <summary>Of the sparks on a screen that is higher than wide.</summary>
    private const float UprightSize = 2 / 3f;
    private const float SlideTime = 0.35f, FadeTime = 0.25f, PulseTime = 0.4f;
    private const string ClipName = "ItemDropGetLabelAnimation";

    /// <summary>
    /// Seconds, by rank and by extra effect. Each value that is used must exceed T1_TIME_EVENT_0,
    /// or the notice ends before its sound. Entry 0 of the extra tables only keeps the effect's
    /// number usable as an index.
    /// </summary>
    private static readonly float[] PlayTimeData = [2, 2, 2, 3, 5], PlayTimeDataExtra = [0, 3.8f, 3];
    private static readonly PlaySE_ID[] SEData = [PlaySE_ID.Money, PlaySE_ID.ItemDrop_1, PlaySE_ID.ItemDrop_2, PlaySE_ID.ItemDrop_3, PlaySE_ID.ItemDrop_4];
    private static readonly PlaySE_ID[] SEDataExtra = [PlaySE_ID.Money, PlaySE_ID.ItemDropEx_1, PlaySE_ID.ItemDrop_3];

    /// <summary>By name: the colour of the text, and by how much the plate swells when the sound comes.</summary>
    private static readonly Dictionary<string, (Colour Colour, float Pulse)> s_clips = new()
    {
        [ClipName + 0] = (Tones.OnInk.Main, 0),
        [ClipName + 1] = (Tones.OnInk.Main, 0.04f),
        [ClipName + 2] = (Rarity.R.Tone(), 0.1f),
        [ClipName + 3] = (Rarity.SR.Tone(), 0.18f),
        [ClipName + 4] = (Rarity.E.Tone(), 0.3f),
        [ClipName + "Ex1"] = (Tones.Yes, 0.18f),
        [ClipName + "Ex2"] = (Tones.Reward, 0.18f),
    };

    private readonly Node _layout, _effects;
    private readonly Widget _plate;
    private readonly Label _label;
    private (Colour Colour, float Pulse) _clip;
    /// <summary>
    /// Set by Celebrate and held until DestroyEffectObject. It is kept apart from the children of
    /// _effects, so it needs a destruction of its own.
    /// </summary>
    private GachaJewelGetEffect? m_objGachaJewelGet;
    private float m_time, m_playtime;
    /// <summary>
    /// m_flag0 tells that Celebrate has run for this notice; Play clears it.
    /// </summary>
    private bool m_playing, m_flag0;
    private ItemDataSet.RareNameId m_itemRareNameId;
    private int m_extraEffect;
    private PlaySE_ID m_se;

    private ItemDropGetControl(Node root)
    {
        root.GetOrAdd<Panel>();
        // The sparks hang beside the plate's layout and not in it, so the slide and the swelling
        // of the plate do not carry them along.
        _effects = root.Add("Effects", 0, AboveMiddle);
        _layout = root.Add("Layout", 0, AboveMiddle);
        Flow plate = Flow.RowOn(_layout, "Plate");
        plate.Ground = Ground.Plate; // without a touch area: clicks go through to the world
        plate.Padded(Sizes.Group, Sizes.Base).Icon("Bag", "sign_bag", Sizes.SmallButton);
        _label = plate.Text("Label", style: TextStyle.Button);
        _plate = plate.Widget;
    }

    /// <summary>
    /// An extra effect outranks the index: (3, 0) gives the name ending in 3, (3, 1) the one ending
    /// in Ex1.
    /// </summary>
    public static string GetAnimationClipName(int animationIdx, int extreEffect) =>
        extreEffect >= JewelEffect ? $"{ClipName}Ex{extreEffect}" : $"{ClipName}{animationIdx}";

    public bool IsPlaying() => m_playing;

    /// <summary>Ignored while a notice plays.</summary>
    public void Play(string message, int rareNameId, int extreEffect)
    {
        if (m_playing)
        {
            return;
        }

        // Ranks 1 to 4 are their own index; any other number falls back to 0, which keeps the
        // table lookups below in range.
        int index = rareNameId is > ItemDropGetManager.MIN_ITEM_RANK and <= ItemDropGetManager.MAX_ITEM_RANK ? rareNameId : 0;
        bool isExtra = extreEffect is JewelEffect or SecondEffect;
        _label.Text = FormatTextCodeToUICode.ConvertToUICode(message);
        m_itemRareNameId = (ItemDataSet.RareNameId)rareNameId;
        m_extraEffect = extreEffect;
        m_playtime = isExtra ? PlayTimeDataExtra[extreEffect] : PlayTimeData[index];
        m_se = isExtra ? SEDataExtra[extreEffect] : SEData[index];
        // Effects other than 1 and 2 are passed as 0, because s_clips has no entry for them and
        // the lookup would throw.
        _clip = s_clips[GetAnimationClipName(index, isExtra ? extreEffect : 0)];
        _label.Colour = _clip.Colour;
        (m_time, m_playing, m_flag0) = (0, true, false);
        // Puts the plate at its start for time 0 at once, so the state in which the last notice
        // ended is not shown until the next Frame.
        Animate();
        DestroyEffectObject();
    }

    public void Stop()
    {
        // Does nothing on an inactive node. A notice that ran out by itself leaves its node
        // active, so Stop is still needed to put it away.
        if (Node.Active)
        {
            m_playing = false;
            DestroyEffectObject();
            Node.Active = false;
        }
    }

    public void DestroyEffectObject()
    {
        // Works on a copy, since destroying a node can change the list of children during the
        // loop.
        foreach (Node effect in _effects.Children.ToArray())
        {
            Scene.Destroy(effect);
        }

        Scene.Destroy(m_objGachaJewelGet?.Node);
        m_objGachaJewelGet = null;
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ItemDropGetControl(root)));

    protected override void Frame()
    {
        m_time += FrameTime.RealDelta;
        // Set in each frame, so a turned screen takes effect during a notice. Upright, a sparkle's
        // reach of 280 shrinks to about 187.
        _effects.LocalScale = new(new Vector2(Screen.Width > Screen.Height ? 1 : UprightSize), 1);
        if (!m_playing)
        {
            return;
        }

        Animate();
        // Celebrating and ending are two branches, so they never fall into the same frame, even
        // after a long one. The jewel effect therefore exists before the end of the notice is
        // first tested.
        if (!m_flag0 && m_time > T1_TIME_EVENT_0)
        {
            m_flag0 = true;
            Celebrate();
        }
        else if (m_time > m_playtime && m_objGachaJewelGet?.isPlaying() != true)
        {
            // The plate has faded to 0 by the play time, so a jewel effect that runs longer is
            // seen without it. Without such an effect the play time alone decides.
            DestroyEffectObject();
            (m_playing, m_extraEffect) = (false, 0);
        }
    }

    private void Animate()
    {
        float arrived = Times.EaseOut.At(Math.Min(m_time / SlideTime, 1));
        // Half a sine wave: 0 until 0.9 s, full at 1.1 s, 0 again from 1.3 s. With a pulse of 0.3
        // the plate grows to 1.3 times its size and returns.
        float pulse = MathF.Sin(MathF.PI * Math.Clamp((m_time - T1_TIME_EVENT_0) / PulseTime, 0, 1));
        _layout.LocalPosition = new(SlideWay * (1 - arrived), AboveMiddle, 0);
        _layout.LocalScale = new(new Vector2(1 + _clip.Pulse * pulse), 1);
        // The upper bound does the fading in, the value the fading out: with a play time of 2 s it
        // falls from 1 at 1.75 s to 0 at 2 s. Math.Clamp throws when the upper bound is below the
        // lower, so arrived must not become negative.
        _plate.Alpha = Math.Clamp((m_playtime - m_time) / FadeTime, 0, arrived);
    }

    private void Celebrate()
    {
        bool isExtra = m_extraEffect is JewelEffect or SecondEffect;
        if (isExtra || m_itemRareNameId > ItemDataSet.RareNameId.Normal)
        {
            DropSparks.Sparkle(_effects, _clip.Colour);
        }

        // An extra effect takes this branch whatever the rank, so it gets two bursts and no
        // fireworks, even for LegendRare.
        if (isExtra || m_itemRareNameId == ItemDataSet.RareNameId.SuperRare)
        {
            DropSparks.Sparkle(_effects, Tones.PaperLight);
        }
        else if (m_itemRareNameId == ItemDataSet.RareNameId.LegendRare)
        {
            DropSparks.Fireworks(_effects);
        }

        Sounds.PlaySE(m_se);
        if (m_extraEffect == JewelEffect)
        {
            // May give null; the notice then goes on without the jewel and ends by its play time.
            m_objGachaJewelGet = GachaJewelGetEffect.Instantiate();
            m_objGachaJewelGet?.SetPosition(0, JewelHeight);
            m_objGachaJewelGet?.Play();
        }
    }
}
