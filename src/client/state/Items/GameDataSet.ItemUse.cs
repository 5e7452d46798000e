namespace yxMobile;

/// <summary>Whether an item may be used, and the wait for the answer to a use. Times are milliseconds of the client's clock.</summary>
public sealed partial class GameDataSet
{
    /// <summary>So long after a use the client asks for its result; then it asks again at the shorter interval, and at last gives up.</summary>
    public const int CHECK_USE_ITEM_TIME_OUT_MS = 120000, CHECK_USE_ITEM_RESULT_RETRY_TIME_OUT_MS = 20000, CHECK_USE_ITEM_RESULT_RETRY_MAX = 3;

    /// <summary>How many effects from items of the account can last at a time.</summary>
    public int PARAM_ACCOUNT_BUFF_LIMIT_SIZE = 9;

    private int m_itemCommandReqNo = 1, m_sendedItemCommandReqNo;

    /// <summary>When the use, and the last query for its result, were sent; 0 while none waits.</summary>
    public long m_useItemTimer { get; private set; }
    private long m_useItemResultRetryTimer;
    private int m_useItemClientTime, m_useItemResultRetryCnt;

    /// <summary>The kinds of items that the automatic healing takes; -1 for none.</summary>
    public int hpHealItemSrcId { get; private set; } = -1;
    public int mpHealItemSrcId { get; private set; } = -1;

    public readonly BoostItemInfo m_boostItemInfo = new();

    public int generateItemCommandReqNo() => m_itemCommandReqNo++;

    public int getSendedItemCommandReqNo() => m_sendedItemCommandReqNo;

    public void setSendedItemCommandReqNo(int reqNo) => m_sendedItemCommandReqNo = reqNo;

    /// <param name="messageFlag">The reason for a refusal goes into the chat log.</param>
    public bool checkUseItemLimit(ItemDataSet item, bool messageFlag = true)
    {
        string? refusal = item switch
        {
            _ when !item.checkUseLimitClass(m_myStatus.GetClassBit()) => Texts.ITEM_USE_WRONG_CLASS,
            _ when !item.checkUseLimitLevel(m_myStatus.GetLevel()) => item.isLeLevelLimit() ? Texts.ITEM_USE_UP_TO_LEVEL : Texts.ITEM_USE_FROM_LEVEL,
            _ when !item.checkUseLimitSex(m_myStatus.GetSexBit()) => Texts.ITEM_USE_WRONG_SEX,
            _ when !checkItemBuffLine(item) => Texts.MES_INDEX_SP_29412,
            _ when checkUseItemTime() => Texts.ITEM_USE_STILL_RUNNING,
            _ => null,
        };
        if (refusal is not null && messageFlag)
        {
            addSystemMessage(refusal.Replace("<LEVEL>", $"{item.nUseLimitLevel}"));
        }
        return refusal is null;
    }

    /// <returns>0 no objection, 1 the account has all the effects it can, 2 the same effect is active, 3 its group is full.</returns>
    public int checkUseAccountItem(ItemDataSet item)
    {
        const int noObjection = 0, accountFull = 1, lineActive = 2, groupFull = 3;
        SkillGroupDataList.SkillGroupData? group = m_skillGroupDataList.findData(item.nUseCoverSkillGroupId);
        if (!item.isPointItem() || (group is null && item.nUseBuffLine == 0))
        {
            return noObjection;
        }
        int ofGroup = 0, ofAccount = 0;
        foreach (PlayerDataSet.Buff_Detail buff in m_myStatus.m_buff_detail ?? [])
        {
            if (group is not null && buff.coverSkillGroupId == item.nUseCoverSkillGroupId && ++ofGroup >= group.m_coverCountMax)
            {
                return groupFull;
            }
            if (group is null && buff.buffLine == item.nUseBuffLine)
            {
                return lineActive;
            }
            if ((buff.flags & PlayerDataSet.BUFF_DETAIL_FLAG_ACCOUNT) != 0 && ++ofAccount >= PARAM_ACCOUNT_BUFF_LIMIT_SIZE)
            {
                return accountFull;
            }
        }
        return noObjection;
    }

    public string replaceAccountBuffSizeLimit(string text) => text.Replace("<NUM>", $"{PARAM_ACCOUNT_BUFF_LIMIT_SIZE}");

    /// <summary>An item was used; the answer follows.</summary>
    /// <param name="clientTime">As the request told it.</param>
    public void noticeUseItem(int clientTime) => (m_useItemTimer, m_useItemClientTime) = (JavaSystem.currentTimeMillisStatic(), clientTime);

    /// <summary>A use waits for its answer.</summary>
    public bool checkUseItemTime() => m_useItemTimer != 0;

    public bool checkUseItemTimeout() => IsOverdue(m_useItemTimer, CHECK_USE_ITEM_TIME_OUT_MS);

    public void clearUseItemTime() => m_useItemTimer = 0;

    public int getUseItemClientTime() => m_useItemClientTime;

    public bool checkUseItemResultTimeout() => IsOverdue(m_useItemResultRetryTimer, CHECK_USE_ITEM_RESULT_RETRY_TIME_OUT_MS);

    public bool checkUseItemResultRetry() => m_useItemResultRetryCnt <= CHECK_USE_ITEM_RESULT_RETRY_MAX;

    public int getUseItemResultRetryCnt() => m_useItemResultRetryCnt;

    public void incUseItemResultRetry()
    {
        m_useItemResultRetryCnt++;
        m_useItemResultRetryTimer = JavaSystem.currentTimeMillisStatic();
    }

    /// <summary>The wait for a used item is over, whatever the answer says.</summary>
    public void recvUseItemResultFromByte() => ForgetUsedItem();

    /// <summary>Chooses the item that suits the health, or the mana, that is missing.</summary>
    public void setHealItem(bool hp, bool fromItemShortcut)
    {
        if (hp)
        {
            long id = m_autoSkill.findHpHealItem(m_myStatus.m_nMaxHP - m_myStatus.m_nHP, fromItemShortcut);
            hpHealItemSrcId = findItemDataSet(id)?.nItemSrcId ?? -1;
        }
        else
        {
            long id = m_autoSkill.findMpHealItem(m_myStatus.m_nMaxMana - m_myStatus.m_nMana, fromItemShortcut);
            mpHealItemSrcId = findItemDataSet(id)?.nItemSrcId ?? -1;
        }
    }

    /// <summary>Asks the server to use an item on somebody, under a new request number.</summary>
    /// <returns>False when the request could not be written.</returns>
    public bool SendItemUse(int itemCommand, long itemId, int targetGroup, int targetId)
    {
        int request = generateItemCommandReqNo();
        bool sent = Requests.clientItemCommandNotify(itemCommand, itemId, targetGroup, targetId, request);
        m_sendedItemCommandReqNo = sent ? request : m_sendedItemCommandReqNo;
        return sent;
    }

    private static bool IsOverdue(long sentAt, int patience) => sentAt != 0 && JavaSystem.currentTimeMillisStatic() - sentAt > patience;

    private void ForgetUsedItem()
    {
        m_useItemTimer = 0;
        m_useItemClientTime = 0;
        m_useItemResultRetryTimer = 0;
        m_useItemResultRetryCnt = 0;
    }
}
