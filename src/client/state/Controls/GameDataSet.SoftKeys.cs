namespace yxMobile;

/// <summary>The two keys below the screen of a handset.</summary>
public sealed partial class GameDataSet
{
    /// <summary>The right mouse button takes the place of the first key.</summary>
    public bool checkAndSet_SoftKey1(MultiKeyInput keys, int softKeyLabelIndex) => RawInput.KeyDown(KeyCode.Mouse1);

    /// <returns>True when the key went down in this frame.</returns>
    public bool checkAndSet_SoftKey2(MultiKeyInput? keys, int softKeyLabelIndex)
    {
        if (keys is null || softKeyLabelIndex < 0)
        {
            return false;
        }
        return keys.oneCheckKey(DisplayKeyCode.KEY_SOFT2);
    }

    /// <returns>What the second key does in the field; -1 for nothing.</returns>
    [Spare]
    public int getNormalSoftKeyLabelIndex2()
    {
        if (m_battleMode)
        {
            if (Options.getAutoSkillType() != 2)
            {
                return SOFTKEY_LABEL_STOP_ATTACK;
            }
            if (!Options.isMiniMapOnInBattle())
            {
                return -1;
            }
        }
        return m_challengeMapMode && m_challengeMapZoneType == 2 || isTutorialZone() ? -1 : SOFTKEY_LABEL_MAP;
    }
}
