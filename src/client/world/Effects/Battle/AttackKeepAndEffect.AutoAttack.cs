/*
 * Switches the game into and out of battle, and plays the first blow without waiting for the
 * server. startAutoAttack sets the mode, the camera, the shortcuts and the music flag, then turns
 * to the selected target, if there is one. firstAutoAttack shows the motion at once and queues the
 * results in Delays, with this object as their observer. stopAutoAttack, which recvAttackmode
 * calls when the server ends the fight, takes back the mode, the flashing, the music and the line
 * to the target.
 */
namespace gameMainParts;

/// <summary>The own character enters and leaves a fight.</summary>
public sealed partial class AttackKeepAndEffect
{
    private const float BattleInSeconds = 1, BattleInHeight = 20;
    private const int ShootingWeapon = 10, ShootingEffect = 10018;

    /// <param name="isFirstAutoAttack">The target is near enough for a blow that does not wait for the server.</param>
    public void startAutoAttack(bool isFirstAutoAttack)
    {
        ShowBattleIn();
        Game.setBattleMode(true);
        BattleEvents.changeBattleMode(true);
        Game.m_myCameraCfgBtl.m_needInit = true;
        Game.m_myCameraCfgBtl.m_atVecAim[1] = 0;
        Requests.resetInformationNotifyCycle();
        Game.m_MainUI.m_shortcutManager2.startFlashAnim();
        // Or-ed in, so a request already standing survives a call that wants no battle music;
        // stopAutoAttack clears it.
        m_startBattleMusicFlag |= !Game.isNotPlayBattleBGM() && Game.isPlayBattleBGM();
        Requests.setChangedAttackMode();
        // Battle mode stands even with nothing selected; only the steps that need a target are
        // left out.
        if (Objects.getSelect() is not { } target)
        {
            return;
        }
        target.m_sprite?.getEngineObject()?.Get<ShaderGlowORV>()?.lightOff();
        Game.DrawMyLine(target);
        if (isFirstAutoAttack)
        {
            firstAutoAttack(target);
        }
    }

    /// <summary>The server has told with the character what a first blow would do, so it is shown at once.</summary>
    public void firstAutoAttack(DrawObjectManagerObject dobj)
    {
        (int group, int id, int me) = (dobj.m_characterGroupId, dobj.m_characterId, Game.m_myCharacterId);
        if (!Game.isEnableFirstAutoAttack() || Game.isFirstAutoAttacked() || !Game.checkFirstAutoAttackTime(dobj.m_serverTime, group, id))
        {
            return;
        }
        // Noted before the motion is looked at. Data with motion 0 thus counts as used, but
        // setFirstAutoAttacked is not reached, so later data may still bring the first blow.
        Game.setFirstAutoAttackTime(dobj.m_serverTime, group, id);
        if (dobj.m_firstAttackMotionId == 0)
        {
            return;
        }
        StartPlainMotion(Player, me, dobj.m_firstAttackMotionId, GameDataSet.MotionNotifyFlag.NONE, GameDataSet.MotionFromType.FROM_AUTO_ATTACK);
        if (Game.m_myCharacter?.findWeaponType(ShootingWeapon) == true)
        {
            startEffect3D(ShootingEffect, 100, PlaySE_ID.None, Player, me, UntilItEnds);
        }
        var blow = new CAttackDamage(group, id, dobj.m_firstAttackDamage, dobj.m_firstAttackDamageType,
            dobj.m_firstAttackDamageEffectType, dobj.m_firstAttackDamageSoundId, Player, me);
        // The blow and its local results share one delay, and each has its own number by which the
        // observer tells them apart.
        Delays.add(blow, OthersDamageDelay, this, DPID_ATTACK_DAMAGE);
        Delays.add(new LocalDamage(group, id, blow.m_damage), OthersDamageDelay, this, DPID_LOCAL_DAMAGE);
        // Local hate is queued only while the target's hate names no valid character, so hate
        // already held by someone is left as it is.
        if (!ORVMobileTypes.IsValidCharacterId(dobj.m_hateId))
        {
            Delays.add(new LocalHate(group, id), OthersDamageDelay, this, DPID_LOCAL_HATE);
        }
        Game.setFirstAutoAttacked();
    }

    public void stopAutoAttack()
    {
        Game.setBattleMode(false);
        Game.stopMoveBattleMode();
        BattleEvents.changeBattleMode(false);
        Requests.resetInformationNotifyCycle();
        Game.m_MainUI.m_shortcutManager2.stopFlashAnim();
        m_startBattleMusicFlag = false;
        ChangeMusic(Game.getGameMainNormalMusicId(), fade: MusicManager.UsualFade, delay: 0);
        Requests.setChangedAttackMode();
        Game.RemoveMyLine();
    }

    /// <summary>
    /// Without a UI root or the loaded effect nothing is shown, and the fight starts all the same.
    /// </summary>
    private static void ShowBattleIn()
    {
        if (ZQUITools.FindUIRoot(safearea: false) is not { } root || ZQResources.Load<Node>("effect/Particle/BattleInEffect")?.Copy(root) is not { } sparks)
        {
            return;
        }
        sparks.SetLocalPose(new(0, BattleInHeight, 0), Quaternion.Identity, Vector3.One);
        foreach (Node part in sparks.Children)
        {
            part.Layer = root.Layer;
        }
        Scene.Destroy(sparks, BattleInSeconds);
    }
}
