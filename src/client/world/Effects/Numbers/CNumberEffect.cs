/*
 * Shows damage, heals and other results as numbers floating at characters, and keeps their state
 * in a fixed set of slots. createEffect picks the character's slot, makes a view below the
 * character's panel and queues an entry for it. proceed then places the entries and draw ages
 * them, so a number needs both to appear and to end. cleanup finds the list that holds the panels
 * and has to run before views can be made; exit empties list and slots again.
 */
using System.Globalization;
using static gameMainParts.NumberEffect;

namespace gameMainParts;

/// <summary>The numbers and words that float up from characters: damage, misses, guards, heals, experience.</summary>
public sealed partial class CNumberEffect : IModeGameMainObserver, IDrawObjectObserver
{
    /// <summary>So many characters can have numbers at once.</summary>
    public const int NUMBER_EFFECT_MAX = 12;

    /// <summary>
    /// The type sets both the look, in LookOf, and the time on screen, in EffectParam.Age. One that
    /// neither names gets an empty view for about 0.7 seconds plus the fade.
    /// </summary>
    public const int NUMBER_EFFECT_TYPE_NONE = -1, NUMBER_EFFECT_TYPE_EXP = 1, NUMBER_EFFECT_TYPE_NORMAL = 257, NUMBER_EFFECT_TYPE_MISS = 258;
    public const int NUMBER_EFFECT_TYPE_CRIT = 259, NUMBER_EFFECT_TYPE_SKILL = 260, NUMBER_EFFECT_TYPE_GUARD = 261, NUMBER_EFFECT_TYPE_COUNTERATTACK = 262;
    public const int NUMBER_EFFECT_TYPE_SKILL_CRIT = 263, NUMBER_EFFECT_TYPE_MAGIC_CRIT = 264;
    public const int NUMBER_EFFECT_TYPE_FADE = 511, NUMBER_EFFECT_TYPE_HEAL_SKILL = 513;
    public const int NUMBER_EFFECT_TYPE2_NONE = 0, NUMBER_EFFECT_TYPE2_WEAK = 1, NUMBER_EFFECT_TYPE2_REGIST = 2, NUMBER_EFFECT_TYPE2_GUARD = 3;
    public const int NUMBER_EFFECT_TYPE2_COUNTERATTACK = 4, NUMBER_EFFECT_TYPE2_MASK = 15, NUMBER_EFFECT_TYPE2_GUARD_BIT = 16;
    public const int DRAW_TYPE_DIRECT_POS = 0, DRAW_TYPE_3D_POS = 1, DRAW_TYPE_3D_MY_POS = 2;
    /// <summary>
    /// Picks the height for DRAW_TYPE_3D_MY_POS; the other draw types do not read it.
    /// </summary>
    public const int HEIGHT_TYPE_NAME = 0, HEIGHT_TYPE_HIT_EFFECT = 1;

    /// <summary>
    /// Equals what FindIndex returns for no match, so ChooseCurrent can store that result as it is.
    /// </summary>
    private const int NoEntry = -1;

    /// <summary>Numbers lie farther apart from this distance of the camera on, twice as far at the second.</summary>
    private const float NearCamera = 200, FarCamera = 600;

    /// <summary>A place stays taken for so many milliseconds.</summary>
    private const int PlaceTakenFor = 1000;
    private const int PlaceTries = 10;

    /// <summary>Units: how far beside and above its place a number may begin, and how far from another.</summary>
    private const float Scatter = 24, Apart = 10;

    private readonly CEffectData[] _slots = [.. Enumerable.Range(0, NUMBER_EFFECT_MAX).Select(static _ => new CEffectData())];
    private readonly List<(Vector2 Place, long Time)> damagePositionSet = [];
    /// <summary>
    /// Null before cleanup and after exit; entries made then have no view.
    /// </summary>
    private CharacterNumberEffectList? _views;

    /// <param name="x">Where the search for a free place begins.</param>
    /// <param name="data">The amount.</param>
    /// <param name="vec3D">The place in the world, for <see cref="DRAW_TYPE_3D_POS"/>.</param>
    public void createEffect(int drawType, int groupId, int id, int x, int y, int type, int type2, int data, bool signe, FontColor color,
        Vector3D? vec3D, int heightType, float cameraDistance)
    {
        if (getEffectDataIndex(groupId, id) is not (>= 0 and var slot))
        {
            return;
        }
        // The factor is 1 up to a distance of 200, 1.5 at 400 and 2 from 600 on. The place is
        // recorded before it is widened.
        Vector2 offset = getDamagePos(x, 0) * (1 + Math.Clamp((cameraDistance - NearCamera) / (FarCamera - NearCamera), 0, 1));
        NumberEffect? view = _views?.AddCharacterNumberEffect(groupId, id)?.CreateNumberEffect(type.ToString(CultureInfo.InvariantCulture), offset);
        (bool hasAmount, BackType back, MessageType message) = LookOf(type);
        view?.Init(color, hasAmount ? data.ToString(CultureInfo.InvariantCulture) : "", back, message);
        // The entry is queued even without a view, as for a character id of 0, and just runs out.
        _slots[slot].Entries.Add(new(drawType, type, vec3D?.m_value ?? default, heightType, view));
    }

    public void cleanup()
    {
        foreach (CEffectData slot in _slots)
        {
            slot.Current = NoEntry;
        }
        _views = ZQUITools.FindComponent<CharacterNumberEffectList>(nameof(CharacterNumberEffectList));
    }

    public void proceed(float flameTime)
    {
        foreach (CEffectData slot in _slots)
        {
            slot.ChooseCurrent();
            foreach (EffectParam entry in slot.Entries)
            {
                entry.set3DPos();
            }
        }
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
        // In a cutscene the numbers are hidden and not aged, so they go on afterwards with the
        // time they had left.
        bool shows = (dcFlags & (IModeGameMainObserverDCF.DCF_CUTSCENE | IModeGameMainObserverDCF.DCF_CUTSCENE_FADE)) == 0;
        _views?.SetActiveAll(shows);
        for (int i = 0; shows && i < _slots.Length; i++)
        {
            _slots[i].Animate(FrameTime.Delta);
        }
    }

    public void exit()
    {
        if (_views.Live())
        {
            // Destroys the views along with their panels, so the entries below can be dropped
            // without ending them one by one.
            _views.ClearList();
            _views.SetActiveAll(true); // else it is not found the next time
        }
        _views = null;
        foreach (CEffectData slot in _slots)
        {
            slot.Entries.Clear();
        }
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public void createNotify(DrawObjectManagerObject dobj)
    {
    }

    public void updateNotify(DrawObjectManagerObject dobj)
    {
    }

    /// <summary>
    /// The views go with the panel, while the entries stay in their slot until they have aged out.
    /// </summary>
    public void deleteNotify(DrawObjectManagerObject dobj) => _views?.RemoveCharacterNumberEffect(dobj.m_characterGroupId, dobj.m_characterId);

    /// <summary>
    /// A type without an amount shows only its plate or word: a miss has a plate, a guard a word.
    /// </summary>
    private static (bool HasAmount, BackType Back, MessageType Message) LookOf(int type) => type switch
    {
        NUMBER_EFFECT_TYPE_EXP => (true, BackType.NONE, MessageType.EXP),
        NUMBER_EFFECT_TYPE_NORMAL => (true, BackType.NONE, MessageType.NONE),
        NUMBER_EFFECT_TYPE_MISS => (false, BackType.MISS, MessageType.NONE),
        NUMBER_EFFECT_TYPE_CRIT => (true, BackType.NONE, MessageType.CRITICAL_YEL),
        NUMBER_EFFECT_TYPE_SKILL => (true, BackType.SKILL, MessageType.NONE),
        NUMBER_EFFECT_TYPE_GUARD => (false, BackType.NONE, MessageType.GUARD),
        NUMBER_EFFECT_TYPE_COUNTERATTACK => (false, BackType.NONE, MessageType.COUNTER),
        NUMBER_EFFECT_TYPE_SKILL_CRIT or NUMBER_EFFECT_TYPE_MAGIC_CRIT => (true, BackType.SKILL, MessageType.CRITICAL_YEL),
        NUMBER_EFFECT_TYPE_HEAL_SKILL => (true, BackType.HEAL, MessageType.NONE),
        _ => (false, BackType.NONE, MessageType.NONE),
    };

    private static float Between(float from, float to) => float.Lerp(from, to, System.Random.Shared.NextSingle());

    /// <returns>-1 when all slots are busy with others.</returns>
    private int getEffectDataIndex(int groupId, int id)
    {
        // The character's own slot comes first, so its numbers stay together. A slot taken over
        // may still hold entries of the former character; they run out there, as each has its own
        // view and place.
        int index = Array.FindIndex(_slots, slot => slot.Target == (groupId, id));
        if (index < 0 && (index = Array.FindIndex(_slots, static slot => slot.Current == NoEntry)) >= 0)
        {
            _slots[index].Target = (groupId, id);
        }
        return index;
    }

    /// <summary>A place that no number of the last second has, if one is found.</summary>
    private Vector2 getDamagePos(int x, int y)
    {
        long now = JavaSystem.currentTimeMillisStatic();
        float scale = LayoutObject.AdjustBaseScale;
        damagePositionSet.RemoveAll(taken => now - taken.Time > PlaceTakenFor);
        Vector2 place = new(x, y);
        // At most nine new places are tried, and the last is taken even if it is near another.
        // With a scale of 2 they lie up to 48 to either side, and less than 20 apart counts as
        // near.
        for (int tries = 1; tries < PlaceTries && damagePositionSet.Exists(IsNear); tries++)
        {
            place = new Vector2(Between(-Scatter, Scatter), Between(-Scatter, 0)) * scale;
        }
        damagePositionSet.Add((place, now));
        return place;

        bool IsNear((Vector2 Place, long Time) taken) => Vector2.Distance(taken.Place, place) < Apart * scale;
    }
}
