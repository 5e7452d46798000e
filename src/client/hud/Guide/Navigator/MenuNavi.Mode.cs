/*
 * Names the subjects of guidance: the register methods pass a member to Guidance, and TagOf makes
 * from it the tag that AddOnce takes.
 */
namespace drawLib;

public sealed partial class MenuNavi
{
    /// <summary>What is being explained.</summary>
    public enum Mode
    {
        /// <summary>
        /// None is 0, the default of a Mode field; a member inserted in the middle shifts the
        /// numbers of those after it.
        /// </summary>
        None, Minimap, QuestTrackingNavi, SkillButton, ItemButton, MenuTop, AutoRunButton, MenuEquipment, MenuBook, MenuAdvNote, BookSeel, BookMystery,
        Party, ItemGuide, MonsterGuide, SkillRank, PepEffect, QuestNavi, FriendsPower, PopRaidBoss, BattleStart, ResultWin, ResultDraw, ResultLose,
        DisciplineStart, DisciplineFinish, DefensiveWar, NewSkill, CameraOperation, RudIzuOperation, EasyMoveOperation, EasyMoveOperation2,
        SwitchMoveOperation, EasyMoveOperationSlide, GachaNavi, StampBook, PartyRecruit, StatAllocation, GachaJewel, Achievement, QuestComplete,
        SaleShop, GachaOpen, StoreReview, ViewCollectionItem, SingleImageNavi
    }
}
