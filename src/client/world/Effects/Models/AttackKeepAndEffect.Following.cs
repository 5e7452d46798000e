/*
 * Runs the effects in use through two passes: proceedEffect3D advances their models and timers,
 * and drawEffect3D puts them on their characters and draws them. Neither pass ends an effect while
 * it walks m_dispList; both collect it in m_dispoffList, and EndCollected ends it afterwards.
 * updateWaitingEffect starts effects that were held back until their character is drawn. PlaceOf
 * supplies positions through the one shared vector _effectPos, so a result must be used before the
 * next call.
 */
namespace gameMainParts;

/// <summary>Each frame an effect ages and follows its character.</summary>
public sealed partial class AttackKeepAndEffect
{
    public const int MODEL_PROCEED_LIMIT_TIME_MS = 20;

    /// <summary>It turns with the camera, not with the character.</summary>
    private const int OwnHitEffect = 10000;

    /// <summary>It stands at the height of hits, not on the ground.</summary>
    private const int RaisedEffect = 10002;

    private readonly List<CWaitingEffect> m_waitingEffectList = [];

    /// <summary>The effects that end in the running pass.</summary>
    private readonly List<Effect3D> m_dispoffList = [];
    private readonly Vector3D _effectPos = new();

    public void proceedEffect3D(float frameTime)
    {
        if (!ShowsEffects)
        {
            return;
        }
        m_modelCache?.use();
        foreach (Effect3D effect in m_effect3DList!.m_dispList)
        {
            // Ending the effect right here could remove it from the list under enumeration, which
            // makes foreach throw.
            if (effect.m_disp && !Age(effect, frameTime))
            {
                m_dispoffList.Add(effect);
            }
        }
        EndCollected();
    }

    public void drawEffect3D(int dcFlags)
    {
        if (IsCutscene(dcFlags) || !ShowsEffects)
        {
            return;
        }

        // A talk, or a wall behind the camera, hides the own figure: what surrounds it would fly right before the camera.
        bool hidesMine = !Game.m_myCamera.m_isDrawMe && Game.m_viewMode != GameDataSet.VIEWMODE_FPV;
        foreach (Effect3D effect in m_effect3DList!.m_dispList)
        {
            // A hidden effect is skipped, not ended: it keeps ageing in proceedEffect3D and shows
            // again if the figure returns in time.
            if (!effect.m_disp || (hidesMine && IsMe(effect.m_characterGroupId, effect.m_characterId)))
            {
                continue;
            }
            // Here the character must be drawn, whereas Age asks only for a position. An effect
            // whose character is no longer drawn therefore ends in this pass.
            if (PlaceOf(effect.m_effectId, effect.m_characterGroupId, effect.m_characterId) is not { } pos)
            {
                m_dispoffList.Add(effect);
                continue;
            }
            if (effect.m_effectId == OwnHitEffect)
            {
                effect.m_model.setRotate(CameraAngleTo(pos));
            }
            else
            {
                setModelRotate(effect.m_model, effect.m_characterGroupId, effect.m_characterId);
            }
            // Nothing between PlaceOf and this line may call PlaceOf again, or pos would hold the
            // place of another effect.
            effect.m_model.setPos(pos);
            effect.m_model.draw();
        }
        EndCollected();
    }

    public void updateWaitingEffect(float frameTime)
    {
        // Backwards, so that RemoveAt does not shift entries that are still to be visited.
        for (int i = m_waitingEffectList.Count - 1; i >= 0; i--)
        {
            CWaitingEffect waiting = m_waitingEffectList[i];
            bool isDue = IsDrawn(waiting.m_characterGroupId, waiting.m_characterId);
            if (isDue)
            {
                startEffect3D(waiting.m_effectId, waiting.m_effectScale, waiting.m_soundEffectId,
                    waiting.m_characterGroupId, waiting.m_characterId, UntilItEnds);
            }
            // Time runs only while the character is not drawn. With frames of 0.5 seconds the
            // limit of 4 reaches 0 after eight of them, and the ninth removes the entry without
            // starting it.
            if (isDue || (waiting.m_waitingTimeLimit -= frameTime) < 0)
            {
                m_waitingEffectList.RemoveAt(i);
            }
        }
    }

    /// <param name="height">Where hits land, above the feet.</param>
    /// <returns>Null when the character is not drawn.</returns>
    public Vector3D? getDrawCharacterPos(int group, int id, out int height)
    {
        if (IsMe(group, id))
        {
            height = Game.m_myHitEffectHeight;
            return Game.m_myPos;
        }
        DrawObjectManagerObject? dobj = Objects.getDrawChara(group, id);
        // The scale is a percentage and the division is whole: a height of 25 at scale 90 gives
        // 22.
        height = dobj is null ? 0 : dobj.getHitEffectHeight() * dobj.getModelScale() / 100;
        return dobj?.m_nowPos;
    }

    /// <summary>
    /// A factor, not a percentage: 150 becomes 1.5, and an unknown character counts as 1.
    /// </summary>
    public float getCharacterScale(int group, int id) =>
        (IsMe(group, id) ? Game.m_myModelScale : Objects.getObject(group, id)?.getModelScale() ?? 100) / 100f;

    /// <summary>
    /// A character who is not drawn leaves the model with the rotation it had.
    /// </summary>
    public void setModelRotate(ORVPlayerCharacter model, int group, int id)
    {
        if (IsDrawn(group, id))
        {
            model.setRotate((int)getCharacterRotate(group, id));
        }
    }

    public void setEffectInitPos(ORVPlayerCharacter model, int effectId, int group, int id)
    {
        if (PlaceOf(effectId, group, id) is { } pos)
        {
            model.setInitPos(pos, effectId == OwnHitEffect ? CameraAngleTo(pos) : getCharacterRotate(group, id), getCharacterScale(group, id));
        }
    }

    private bool IsDrawn(int group, int id) => getDrawCharacterPos(group, id, out _) is not null;

    /// <returns>A vector that the next call fills again.</returns>
    private Vector3D? PlaceOf(int effectId, int group, int id)
    {
        if (getDrawCharacterPos(group, id, out int height) is not { } pos)
        {
            return null;
        }
        _effectPos.set(pos.getX(), pos.getY() + (effectId == RaisedEffect ? height : 0), pos.getZ());
        return _effectPos;
    }

    /// <returns>Degrees from 0 to 180 between the z axis and the camera's line of sight.</returns>
    private int CameraAngleTo(Vector3D pos)
    {
        // The absolute value drops the side: a sight with X = -3 and Z = 3 gives about 45 degrees,
        // just as X = 3 does.
        Vector3 sight = pos.m_value.Mirrored() - Game.GetCameraPos();
        return (int)float.RadiansToDegrees(MathF.Atan2(Math.Abs(sight.X), sight.Z));
    }

    /// <returns>False when the effect is over.</returns>
    private bool Age(Effect3D effect, float frameTime)
    {
        ORVPlayerCharacter model = effect.m_model;
        // While textures are missing the model gets a frame time of 0 but is still called, so that
        // loading can go on without the animation running ahead.
        model.proceed(model.hasUnsettingTexture() ? 0 : frameTime, MODEL_PROCEED_LIMIT_TIME_MS, JavaSystem.currentTimeMillisStatic(), loadModel: true);
        // Must come before the texture check, or a failed model whose textures stay unset would
        // never end.
        if (model.isError())
        {
            return false;
        }
        // Asked again because proceed may have set the last texture. Returning here keeps the
        // timer from running before the effect can be seen.
        if (model.hasUnsettingTexture())
        {
            return true;
        }
        // The link model may be found only after loading, so the handler is handed over on each
        // pass instead of once at the start.
        if (effect.Animated is not null)
        {
            model.findLinkModel()?.animationEvent = effect.Animated;
        }
        // Whole milliseconds: a frame of 0.0167 seconds takes 16 from the timer.
        effect.m_timer -= (int)(frameTime * 1000);
        return effect.m_timer > 0 && !model.isActionEnd() && getCharacterPos(effect.m_characterGroupId, effect.m_characterId) is not null;
    }

    /// <summary>
    /// The list is shared by both passes and must be emptied here, or the next pass would end the
    /// same records again, perhaps after they were reused.
    /// </summary>
    private void EndCollected()
    {
        foreach (Effect3D effect in m_dispoffList)
        {
            End(effect);
        }
        m_dispoffList.Clear();
    }

    /// <summary>An effect that was announced for a character who is not drawn yet.</summary>
    private sealed record CWaitingEffect(int m_effectId, int m_effectScale, PlaySE_ID m_soundEffectId, int m_characterGroupId, int m_characterId)
    {
        /// <summary>Seconds.</summary>
        private const float WAITING_TIME_LIMIT = 4;

        public float m_waitingTimeLimit = WAITING_TIME_LIMIT;
    }
}
