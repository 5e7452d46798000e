/*
 * Decides which way to play the button should offer, from the gacha's state and the player's
 * points. CheckPlayMode asks ChooseMode and calls Show only if something visible would change.
 * Without a gacha or its user data, nothing happens.
 */
using static yxMobile.ItemGachaManager;

namespace yxMobile;

/// <summary>Which way to play the button offers.</summary>
public sealed partial class GachaPlayButton
{
    /// <summary>At most one change in each call.</summary>
    private void CheckPlayMode()
    {
        // The lottery is also shown again in the same mode when its play count differs from the
        // one Show last wrote.
        if (Gacha is { m_userData: { } user } gacha && ChooseMode(gacha, user) is { } wanted
            && (wanted != m_playMode || wanted == PlayMode.LOTTERY && gacha.getLotteryPlayCount() != m_lastLotteryPlayCount))
        {
            Show(wanted);
        }
    }

    /// <returns>The present one when nothing better is there.</returns>
    private PlayMode ChooseMode(ItemGachaDataSet gacha, ItemGachaDataSet.UserData user)
    {
        long points = Game.m_myStatus.GetAccountPoint();
        if (!m_fixedPlayMode)
        {
            if (gacha.isFirstFreePlay())
            {
                return PlayMode.FIRST_FREE;
            }
            if (user.m_grandTotal > 0)
            {
                return m_type == GachaType.LOTTERY ? PlayMode.LOTTERY : PlayMode.FREE;
            }
            if (gacha.isSecondHalfPlay())
            {
                // Exactly half is enough: at a price of 300, 150 points give SECOND_HALF and 149
                // give POINT_SECOND_HALF.
                return points < gacha.m_price / 2 ? PlayMode.POINT_SECOND_HALF : PlayMode.SECOND_HALF;
            }
        }
        bool paysByGachaPoints = gacha.isEnableGachaPoint() && Game.m_myStatus.GetGachaPoint() >= gacha.getGachaPointPrice();
        // Each call takes one step. With a price of 300 and 100 points, a used-up FREE becomes
        // ONE, and the next call turns that into POINT_ONE.
        return m_playMode switch
        {
            PlayMode.FREE or PlayMode.FIRST_FREE or PlayMode.SECOND_HALF => PlayMode.ONE,
            PlayMode.BULK when !m_fixedPlayMode && !gacha.isEnablePlayModeBulk() => PlayMode.ONE,
            PlayMode.BULK when points < gacha.getBulkPrice() => PlayMode.POINT_BULK,
            PlayMode.ONE when points < gacha.m_price => PlayMode.POINT_ONE,
            PlayMode.GACHA_POINT when !paysByGachaPoints => PlayMode.POINT_GACHA_POINT,
            PlayMode.POINT_ONE when points >= gacha.m_price => PlayMode.ONE,
            PlayMode.POINT_SECOND_HALF when points >= gacha.m_price / 2 => PlayMode.SECOND_HALF,
            PlayMode.POINT_BULK when points >= gacha.getBulkPrice() => PlayMode.BULK,
            PlayMode.POINT_GACHA_POINT when paysByGachaPoints => PlayMode.GACHA_POINT,
            _ => m_playMode,
        };
    }
}
