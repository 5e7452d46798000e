/*
 * Runs animated model effects on characters, using a shared pool of records. A start looks up the
 * effect's definition, takes one record for each model in its set, gives it a model and then sets
 * its scale, timer and sound. The records of one start share a create index, so that
 * EndOldestOfTwo can end them together. A record that ends hands its model to the cache, from
 * which later starts may take it.
 */
namespace gameMainParts;

/// <summary>Starts and stops the effects that are small animated models.</summary>
public sealed partial class AttackKeepAndEffect
{
    public const int EFFECT3D_MAX = 24, EFFECT3D_SMARTPHONE_MAX = 72;
    public const float LIMIT_EFFECT_BASE_SCALE = 1000;

    /// <summary>The timer of an effect that ends with its animation.</summary>
    public const int UntilItEnds = int.MaxValue;

    /// <summary>The effect radius for which effects are made.</summary>
    private const float UsualEffectRadius = 25;
    private const int SmallCrowd = 32;
    private const string EffectLabel = "effect3D";

    private Effect3DList? m_effect3DList;
    /// <summary>
    /// Numbers the starts, not the records: the models of one set get the same value.
    /// </summary>
    private long m_effectCreateIndex = 1;
    private ModelCache? m_modelCache;

    /// <summary>
    /// Has to be tested first, because the methods behind it use m_effect3DList without a null
    /// check of their own.
    /// </summary>
    private bool ShowsEffects => m_effect3DList is not null && Options.isDisp3dEffect();

    /// <param name="effectScale">Percent.</param>
    /// <param name="timer">Milliseconds.</param>
    /// <returns>False for an unknown effect.</returns>
    public bool startEffect3D(int effectId, int effectScale, PlaySE_ID soundEffectId, int characterGroupId, int characterId, int timer) =>
        effectId >= 0 && ShowsEffects && startEffect3D_Normal(effectId, effectScale, soundEffectId, characterGroupId, characterId, timer);

    /// <summary>Gives a running effect a new time, or starts it.</summary>
    public bool overwriteStartEffect3D(int effectId, int characterGroupId, int characterId, int timer)
    {
        if (!ShowsEffects)
        {
            return false;
        }
        bool runs = false;
        // Goes through the whole list, because one start can have made several records, and each
        // needs the new time.
        foreach (Effect3D effect in m_effect3DList!.m_dispList)
        {
            if (effect.Shows(effectId, characterGroupId, characterId))
            {
                effect.m_timer = timer;
                effect.m_startTime = JavaSystem.currentTimeMillisStatic();
                runs = true;
            }
        }
        return runs || startEffect3D(effectId, 100, PlaySE_ID.None, characterGroupId, characterId, timer);
    }

    public void stopEffect3D(int effectId, int characterGroupId, int characterId)
    {
        // Searches from the beginning after each End, so no index has to survive a change of the
        // list.
        while (findEffect3D(effectId, characterGroupId, characterId) is { } effect)
        {
            End(effect);
        }
    }

    public Effect3D? findEffect3D(int effectId, int characterGroupId, int characterId)
    {
        for (int i = 0; i < countDispEffect3D(); i++)
        {
            if (m_effect3DList!.m_dispList[i] is var effect && effect.Shows(effectId, characterGroupId, characterId))
            {
                return effect;
            }
        }
        return null;
    }

    public int countDispEffect3D() => m_effect3DList?.dispCount ?? 0;

    /// <summary>A machine that draws few characters gets few effects too.</summary>
    public int limitNumEffect3D() =>
        Objects.getDynamicCharaCreateMax() is >= SmallCrowd and var most && m_effect3DList is { } pool ? Math.Min(pool.listMax, most) : EFFECT3D_MAX;

    /// <summary>
    /// With a pool of 72 records, a character limit of 50 allows 50 effects, while a limit of 20
    /// gives the fixed 24. A caller must take null as no record to be had.
    /// </summary>
    private Effect3D? findNewEffect3D() => m_effect3DList?.alloc(limitNumEffect3D());

    private bool startEffect3D_Normal(int effectId, int effectScale, PlaySE_ID sound, int group, int id, int timer)
    {
        if (FindDefinition(effectId) is not { } definition)
        {
            return false;
        }
        EndOldestOfTwo(effectId, group, id);
        long createIndex = m_effectCreateIndex++;
        // A model number of 0 ends the set early. When the pool gives no further record the result
        // is false, but the models started before that go on.
        for (int i = 0; i < definition.m_set.Length && definition.m_set[i] is { m_modelNo: not 0 } entry; i++)
        {
            if (findNewEffect3D() is not { } effect)
            {
                return false;
            }
            // The ids go in before GiveModel, which reads them for the model's name and place.
            // Face and animation come after it, because it may have exchanged the model.
            effect.m_effectCreateIndex = createIndex;
            effect.m_effectId = effectId;
            effect.m_characterGroupId = group;
            effect.m_characterId = id;
            GiveModel(effect, entry.m_modelNo);
            effect.m_model.setFace(entry.m_textureNo);
            effect.m_model.changeAnime(entry.m_animNo, entry.m_loop, isCastFire: false, force: true);
            effect.m_model.setAnimationTime(entry.m_startTime / 1000f);
            startEffect3D_After(effect, effectScale, sound, timer);
        }
        return true;
    }

    private void startEffect3D_After(Effect3D effect, int effectScale, PlaySE_ID sound, int timer)
    {
        if (Objects.getObject(effect.m_characterGroupId, effect.m_characterId) is { } dobj)
        {
            // With a radius below 1 the character's own scale is used unclamped. Otherwise a
            // radius of 50 at scale 100 gives 50 * 100 / 25 = 200 percent, and an effectScale of
            // 50 becomes 100. A radius of 10 would give 40, which is raised to 100.
            float percent = dobj.m_modelEffectRadiusXZ < 1 ? dobj.m_modelScale
                : Math.Clamp(dobj.m_modelEffectRadiusXZ * (float)dobj.m_modelScale / UsualEffectRadius, 100, LIMIT_EFFECT_BASE_SCALE);
            effectScale = (int)(percent * effectScale / 100);
        }
        effect.m_model.setScale(effectScale);
        effect.m_timer = timer;
        effect.m_disp = true;
        if (sound != PlaySE_ID.None)
        {
            Sounds.Play3DSEForSkill((int)sound, null);
        }
    }

    /// <summary>At most two starts of one effect run on a character.</summary>
    private void EndOldestOfTwo(int effectId, int group, int id)
    {
        List<Effect3D> running = m_effect3DList!.m_dispList;
        // Counts records, so a set of two models fills the pattern with a single start. All
        // records of the first one's start are ended. FindAll builds a new list, which lets End
        // change m_dispList during ForEach.
        if (running.FindAll(effect => effect.Shows(effectId, group, id)) is [var first, _, ..])
        {
            running.FindAll(effect => effect.m_effectCreateIndex == first.m_effectCreateIndex).ForEach(End);
        }
    }

    /// <summary>The record's last model, one from the cache, or a new one.</summary>
    private void GiveModel(Effect3D effect, int modelNo)
    {
        string origin = "reuse";
        if (effect.m_model.getModelNo() != modelNo)
        {
            // The old model goes to the cache before the wanted one is fetched. When the cache has
            // none, attachModel gets null and the model is built below.
            m_modelCache?.add(effect.clear(detachModel: true), null);
            ORVPlayerCharacter? cached = m_modelCache?.get(modelNo, null);
            effect.attachModel(cached);
            origin = cached is null ? "new" : "use cache";
        }
        ORVPlayerCharacter model = effect.m_model;
        if (model.isCreated())
        {
            effect.setActiveModel(true);
            model.getEngineObject()?.Get<NewEffectInfo>()?.Restart();
        }
        else
        {
            model.setAsync(true);
            model.setKeepCreateAnimTime(true);
            model.create();
            model.setModel(modelNo, hintSize: null, EffectLabel, ugcResourceName: null);
        }
        model.setTextureFilterMode(TextureFilter.Bilinear);
        model.setCharacterName($"{origin}: {effect.m_effectId}");
        setEffectInitPos(model, effect.m_effectId, effect.m_characterGroupId, effect.m_characterId);
    }

    private void End(Effect3D effect)
    {
        m_modelCache?.add(effect.clear(detachModel: true), null);
        m_effect3DList!.free(effect);
    }
}
