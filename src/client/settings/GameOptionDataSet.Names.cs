namespace yxMobile;

/// <summary>Names, bars and numbers over characters.</summary>
public sealed partial class GameOptionDataSet
{
    public bool isDispNameMyChara() => Flag(SaveData.ID_DISP_NAME_MY_CHARA);

    public void setDispNameMyChara(bool on) => Set(SaveData.ID_DISP_NAME_MY_CHARA, on);

    public bool isDispNamePC() => Flag(SaveData.ID_DISP_NAME_PC);

    public void setDispNamePC(bool on) => Set(SaveData.ID_DISP_NAME_PC, on);

    public bool isDispNameMonster() => Flag(SaveData.ID_DISP_NAME_MONSTER);

    public void setDispNameMonster(bool on) => Set(SaveData.ID_DISP_NAME_MONSTER, on);

    public bool isDispNameNPC() => Flag(SaveData.ID_DISP_NAME_NPC);

    public void setDispNameNPC(bool on) => Set(SaveData.ID_DISP_NAME_NPC, on);

    public bool isDispNamePvpOtherPC() => Flag(SaveData.ID_DISP_NAME_PVP_OTHER_PC);

    public bool isDispNamePartyMember() => Flag(SaveData.ID_DISP_NAME_PARTY_MEMBER);

    /// <summary>0 none, 1 a small sign of the guild, 2 a large one.</summary>
    public int getDispNameGuildMember() => Number(SaveData.ID_DISP_NAME_GUILD_MEMBER);

    /// <summary>How much farther than usual names can be read, in units of the world.</summary>
    public int getNameBBShowAddRange() => Number(SaveData.ID_NAME_BB_SHOW_ADD_RANGE);

    /// <summary>Over members of the party who are attacked.</summary>
    public bool getDispAutoBattleHpBar() => Flag(SaveData.ID_DISP_AUTO_BATTLE_HP_BAR);

    /// <summary>The code that tells equal names apart.</summary>
    public bool isDispNameId() => Flag(SaveData.ID_DISP_NAME_ID);

    /// <summary>Numbers over the own character stand before all others.</summary>
    public bool isDamageBBPriorityMyCharaEnable() => Flag(SaveData.ID_DAMAGE_BB_PRIORITY_MY_CHARA);

    /// <summary>The same for enemies.</summary>
    public bool isDamageBBPriorityEnemyEnable() => Flag(SaveData.ID_DAMAGE_BB_PRIORITY_ENEMY);
}
