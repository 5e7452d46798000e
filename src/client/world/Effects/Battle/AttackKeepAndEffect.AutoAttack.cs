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
        m_iGDS.setBattleMode(true);
        m_bec?.changeBattleMode(true);
        m_iGDS.m_myCameraCfgBtl.m_needInit = true;
        m_iGDS.m_myCameraCfgBtl.m_atVecAim[1] = 0;
        m_sendMessage?.resetInformationNotifyCycle();
        m_iGDS.m_MainUI.m_shortcutManager2.startFlashAnim();
        m_startBattleMusicFlag |= !m_iGDS.isNotPlayBattleBGM() && m_iGDS.isPlayBattleBGM();
        m_sendMessage?.setChangedAttackMode();
        if (m_DrawObMan.getSelect() is not { } target)
        {
            return;
        }
        target.m_sprite?.getEngineObject()?.Get<ShaderGlowORV>()?.lightOff();
        (m_iGDS.m_myLinkLine ??= new()).SetMyLine(target.m_characterGroupId, target.m_characterId);
        if (isFirstAutoAttack)
        {
            firstAutoAttack(target);
        }
    }

    /// <summary>The server has told with the character what a first blow would do, so it is shown at once.</summary>
    public void firstAutoAttack(DrawObjectManagerObject dobj)
    {
        (int group, int id, int me) = (dobj.m_characterGroupId, dobj.m_characterId, m_iGDS.m_myCharacterId);
        if (!m_iGDS.isEnableFirstAutoAttack() || m_iGDS.isFirstAutoAttacked() || !m_iGDS.checkFirstAutoAttackTime(dobj.m_serverTime, group, id))
        {
            return;
        }
        m_iGDS.setFirstAutoAttackTime(dobj.m_serverTime, group, id);
        if (dobj.m_firstAttackMotionId == 0)
        {
            return;
        }
        StartPlainMotion(Player, me, dobj.m_firstAttackMotionId, GameDataSet.MotionNotifyFlag.NONE, GameDataSet.MotionFromType.FROM_AUTO_ATTACK);
        if (m_iGDS.m_myCharacter?.findWeaponType(ShootingWeapon) == true)
        {
            startEffect3D(ShootingEffect, 100, PlaySE_ID.None, Player, me, UntilItEnds);
        }
        var blow = new CAttackDamage(group, id, dobj.m_firstAttackDamage, dobj.m_firstAttackDamageType,
            dobj.m_firstAttackDamageEffectType, dobj.m_firstAttackDamageSoundId, Player, me);
        m_dpm?.add(blow, OthersDamageDelay, this, DPID_ATTACK_DAMAGE);
        m_dpm?.add(new LocalDamage(group, id, blow.m_damage), OthersDamageDelay, this, DPID_LOCAL_DAMAGE);
        if (!ORVMobileTypes.IsValidCharacterId(dobj.m_hateId))
        {
            m_dpm?.add(new LocalHate(group, id), OthersDamageDelay, this, DPID_LOCAL_HATE);
        }
        m_iGDS.setFirstAutoAttacked();
    }

    public void stopAutoAttack()
    {
        GameDataSet game = Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET); // also called before the world was ever entered
        game.setBattleMode(false);
        game.stopMoveBattleMode();
        m_bec?.changeBattleMode(false);
        m_sendMessage?.resetInformationNotifyCycle();
        game.m_MainUI.m_shortcutManager2.stopFlashAnim();
        m_startBattleMusicFlag = false;
        ChangeMusic(game.getGameMainNormalMusicId(), fade: UsualFade, delay: 0);
        m_sendMessage?.setChangedAttackMode();
        game.m_myLinkLine?.myRemove();
        game.m_myLinkLine = null;
    }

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
