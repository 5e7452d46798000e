/*
 * Leads from a pressed play button to a request for a play. OnPlayButton has OfferOf work out
 * count, price, question and answer method for the mode, then either asks the player or says what
 * is missing. The answer comes back to one of the OnConfirmResult methods, and those for plays go
 * on to StartPlay, which starts the play and changes to PLAY_REQUEST_WAIT. The focus is recorded
 * before a dialog opens, because refusing or closing it puts the focus back there.
 */
using static yxMobile.ItemGachaActionLog.ActionType;
using static yxMobile.ItemGachaManager;

namespace yxMobile;

/// <summary>Asks before a play what it costs, and says what is missing.</summary>
public sealed partial class DressUpGachaControl
{
    public void OnPlayButton(GachaPlayButton pressed)
    {
        if (!CheckFocus() || IsPlaying || Gacha is not { } gacha || OfferOf(pressed.mode, gacha) is not { } offer)
        {
            return; // also the second click of a double click
        }
        // Logged before anything is checked, so a press that the player cannot pay for is logged
        // too.
        Log(offer.Log, offer.Value1, offer.Value2, $"{gacha.m_gachaId}: {gacha.m_gachaName}");
        RecordLastFocusObj();
        // Gacha points are already checked by the offer's Count, so their price must not be
        // compared with the account points below.
        bool paysWithGachaPoints = pressed.mode is PlayMode.GACHA_POINT or PlayMode.POINT_GACHA_POINT;
        if (offer.Count < 1)
        {
            SayWhatIsMissing(gacha, paysWithGachaPoints);
        }
        else if (paysWithGachaPoints || offer.Price < 1 || Me.GetAccountPoint() >= offer.Price)
        {
            ZQDialogResult? question = Ask(offer.Text, offer.Yes, Texts.GACHA_CANCEL, offer.Answer);
            // The guided play allows only a yes, so the keys are moved to that button too.
            if (m_tutorialMode != TutorialMode.NONE)
            {
                question?.SetButtonEnable(NoButton, enabled: false);
                question?.SetKeyNavigationFocus(YesButton);
            }
        }
        else
        {
            // Names only the difference: with a price of 500 and 320 points held, the text says
            // 180.
            string text = Say(Texts.GACHA_FEW_POINTS, ("POINT_NAME", Game.getAccountPointName()), ("UNIT", Game.getAccountPointUnitName()),
                ("POINT", $"{offer.Price - Me.GetAccountPoint():#,0}"));
            Ask(text, Texts.GACHA_BUY_POINTS, Texts.GACHA_CANCEL, OnConfirmResult_BuyPoint);
        }
    }

    public void OnConfirmResult_ModeOnePlay(Node dialog) => StartPlay(dialog, PlayMode.ONE, PlayMode.ONE);

    public void OnConfirmResult_ModeOnePlay_SecondHalf(Node dialog) => StartPlay(dialog, PlayMode.SECOND_HALF, PlayMode.SECOND_HALF);

    public void OnConfirmResult_ModeBulkPlay(Node dialog) => StartPlay(dialog, PlayMode.BULK, PlayMode.BULK);

    public void OnConfirmResult_ModeLotteryPlay(Node dialog) => StartPlay(dialog, PlayMode.LOTTERY, PlayMode.LOTTERY);

    public void OnConfirmResult_ModeGachaPointPlay(Node dialog) => StartPlay(dialog, PlayMode.GACHA_POINT, PlayMode.GACHA_POINT);

    /// <summary>
    /// The free ways go through StartFreePlay, which also reports to the guided play.
    /// </summary>
    public void OnConfirmResult_ModeFreePlay(Node dialog) => StartFreePlay(dialog, PlayMode.FREE);

    public void OnConfirmResult_ModeFirstFreePlay(Node dialog) => StartFreePlay(dialog, PlayMode.FIRST_FREE);

    public void OnConfirmResult_BuyPoint(Node dialog)
    {
        if (IsYes(dialog))
        {
            Log(CONFIRM_POINT_BUY);
            openWebPointSite();
        }
        else
        {
            // Only a refusal puts the focus back; a yes goes on to the web page.
            SetFocusFromLastObj();
        }
    }

    public void OnConfirmResult_ErrorOk(Node dialog) => SetFocusFromLastObj();

    /// <summary>The button beside the player's points.</summary>
    public void OnPointGet()
    {
        Log(BTN_POINT_BUY);
        openWebPointSite();
    }

    /// <summary>Opens the page that sells points. When the player is back, the gacha is loaded again.</summary>
    public void openWebPointSite() => Game.openWebIndex(PointPage);

    /// <returns>Null for a way to play that asks nothing.</returns>
    private PlayOffer? OfferOf(PlayMode mode, ItemGachaDataSet gacha)
    {
        string unit = Game.getAccountPointUnitName();
        long points = Me.GetAccountPoint();
        switch (mode)
        {
            // The POINT_ modes differ from the plain ones in what is logged; the answer method,
            // and so the mode that is played, is the same.
            case PlayMode.ONE or PlayMode.POINT_ONE:
                return new(1, gacha.m_price, Price(Texts.GACHA_PLAY_ONE_QUESTION, gacha.m_price, 1), Texts.GACHA_PLAY_ONE,
                    OnConfirmResult_ModeOnePlay,
                    mode == PlayMode.ONE ? BTN_GACHA_PLAY_ONE : BTN_GACHA_PLAY_POINT_ONE, gacha.m_price, points);
            case PlayMode.SECOND_HALF or PlayMode.POINT_SECOND_HALF:
                // Whole-number division drops the remainder: a price of 301 gives 150.
                long half = gacha.m_price / 2;
                return new(1, half, Price(Texts.GACHA_PLAY_ONE_QUESTION, half, 1), Texts.GACHA_PLAY_ONE,
                    OnConfirmResult_ModeOnePlay_SecondHalf,
                    mode == PlayMode.SECOND_HALF ? BTN_GACHA_PLAY_SECOND_HALF : BTN_GACHA_PLAY_POINT_SECOND_HALF, half, points);
            case PlayMode.BULK or PlayMode.POINT_BULK:
                long bulk = gacha.getBulkPrice();
                ItemGachaActionLog.ActionType log = (gacha.isBulk10Mode(), mode == PlayMode.BULK) switch
                {
                    (true, true) => BTN_GACHA_PLAY_BULK10,
                    (true, false) => BTN_GACHA_PLAY_POINT_BULK10,
                    (false, true) => BTN_GACHA_PLAY_BULK11,
                    _ => BTN_GACHA_PLAY_POINT_BULK11,
                };
                return new(gacha.getBulkCount(), bulk,
                    Price(gacha.isBulk10Mode() ? Texts.GACHA_PLAY_TEN_QUESTION : Texts.GACHA_PLAY_BULK_QUESTION, bulk, gacha.getBulkCount()),
                        Texts.GACHA_PLAY_BULK,
                    OnConfirmResult_ModeBulkPlay, log, bulk, points);
            case PlayMode.FREE:
                // A price of 0 lets OnPlayButton skip the check of the account points.
                return new(1, 0, Say(Texts.GACHA_PLAY_FREE_QUESTION, ("UNIT", unit)), Texts.GACHA_PLAY_FREE, OnConfirmResult_ModeFreePlay,
                    BTN_GACHA_PLAY_FREE, gacha.isGeneralFreeTicket() ? 1 : 0, 0);
            case PlayMode.FIRST_FREE:
                return new(1, 0, Say(Texts.GACHA_PLAY_FIRST_FREE_QUESTION, ("UNIT", unit)), Texts.GACHA_PLAY_FIRST_FREE,
                    OnConfirmResult_ModeFirstFreePlay, BTN_GACHA_PLAY_FIRST_FREE, 0, 0);
            case PlayMode.LOTTERY:
                string name = gacha.isRareLottery() ? Texts.GACHA_RARE_LOTTERY : Texts.GACHA_LOTTERY;
                // Without plays the count is 0, and OnPlayButton says what is missing instead of
                // asking.
                int plays = gacha.getLotteryPlayCount();
                return new(plays, 0, Say(Texts.GACHA_LOTTERY_QUESTION, ("NAME", name), ("COUNT", $"{plays}")),
                    Say(Texts.GACHA_PLAY_LOTTERY, ("NAME", name)), OnConfirmResult_ModeLotteryPlay,
                    gacha.isRareLottery() ? BTN_GACHA_PLAY_RARE_LOTTERY : BTN_GACHA_PLAY_LOTTERY, 0, 0);
            case PlayMode.GACHA_POINT or PlayMode.POINT_GACHA_POINT:
                int rate = gacha.m_ticketRatePoint, held = Me.GetGachaPoint();
                string text = Say(Texts.GACHA_PLAY_POINTS_QUESTION, ("PRICE", $"{rate:#,0}"), ("UNIT", Texts.GACHA_POINTS),
                    ("POINT", $"{held:#,0}"), ("AFTER_POINT", $"{held - rate:#,0}"));
                // Count is how many plays the points would pay for, but the price is that of one.
                // With 250 held and a rate of 100, Count is 2 and the text says 150 remain; with
                // 80 held, Count is 0 and the question is not shown. The test for 0 prevents a
                // division by zero.
                return new(rate == 0 ? 0 : held / rate, rate, text, Texts.GACHA_PLAY_ONE, OnConfirmResult_ModeGachaPointPlay,
                    mode == PlayMode.GACHA_POINT ? BTN_GACHA_PLAY_GACHA_POINT : BTN_GACHA_PLAY_POINT_GACHA_POINT, rate, held);
            default:
                return null;
        }

        // Puts the balance before and after into the question: 1,000 points and a price of 300
        // leave 700. The text is built before the balance is checked, so the rest can be negative
        // in a text that is then not shown.
        string Price(string message, long price, int count) => Say(message, ("COUNT", $"{count}"), ("PRICE", $"{price:#,0}"), ("UNIT", unit),
            ("POINT", $"{points:#,0}"), ("AFTER_POINT", $"{points - price:#,0}"));
    }

    private void SayWhatIsMissing(ItemGachaDataSet gacha, bool paysWithGachaPoints)
    {
        // The lottery is tested first, as it lacks tickets and not points. For other plays without
        // gacha points the text stays empty and no dialog opens.
        string text = m_type == GachaType.LOTTERY
            ? Say(Texts.GACHA_NO_TICKETS, ("ITEM", gacha.isRareLottery() ? Texts.GACHA_RARE_TICKET : Texts.GACHA_TICKET))
            : paysWithGachaPoints
                ? Say(Texts.GACHA_FEW_GACHA_POINTS, ("UNIT", Texts.GACHA_POINTS), ("POINT", $"{gacha.m_ticketRatePoint - Me.GetGachaPoint():#,0}"))
            : "";
        if (text.Length > 0)
        {
            Show(m_popupRoot, text, Texts.MES_INDEX_COMMON_CLOSE_STR, OnConfirmResult_ErrorOk);
        }
    }

    private void StartFreePlay(Node dialog, PlayMode mode)
    {
        // The play state is sent before StartPlay tries the request, so an error can only follow
        // it.
        if (IsYes(dialog))
        {
            sendTutorialPlayState();
        }
        // StartPlay also returns false for a refusal, so the answer is tested again: only a yes
        // that could not be sent is reported as an error.
        if (!StartPlay(dialog, mode, PlayMode.ONE) && IsYes(dialog))
        {
            sendTutorialGachaError();
        }
    }

    /// <param name="next">How the play buttons begin afterwards.</param>
    /// <returns>False when the player has refused or nothing could be sent.</returns>
    private bool StartPlay(Node dialog, PlayMode mode, PlayMode next)
    {
        if (!IsYes(dialog))
        {
            SetFocusFromLastObj();
            return false;
        }
        if (IsPlaying)
        {
            return true; // a second answer of the same dialog must not pay again
        }
        // playStart runs only when the gacha can be played. If either fails, the mode and the last
        // play mode stay as they were.
        if (!Gachas.isEnablePlayGacha(m_type) || !Gachas.playStart(m_type, mode))
        {
            return false;
        }
        // Set only once the play has started. The free ways pass ONE here, so that the next play
        // does not begin as a free one.
        m_lastPlayMode = next;
        // IsPlaying is true in this mode, which blocks further presses and answers while the
        // request is under way.
        ChangeMode(Mode.PLAY_REQUEST_WAIT);
        return true;
    }

    /// <param name="Count">Plays; 0 when the player cannot pay for one.</param>
    /// <param name="Answer">Gets the player's answer.</param>
    private sealed record PlayOffer(int Count, long Price, string Text, string Yes, Action<Node> Answer, ItemGachaActionLog.ActionType Log, long Value1, long Value2);
}
