/*
 * Reads the answers about box draws, fills the game's list of boxes, its last draw and its menu
 * banner, and tells the draw window. ListenToDraws registers the handlers: plain results go
 * through IsOk, which reports errors, and the notices go to Take methods, which check their own
 * code first where they carry one. The Read methods build one box or prize each and must take the
 * fields in the order sent. Draws finds the window, which may be null, so data meant for the game
 * is stored whether or not the window exists.
 */
namespace yxMobile;

/// <summary>Draws from boxes that grow empty. The server first answers whether it takes a request, then sends the data.</summary>
public sealed partial class RecvMessageMainGame
{
    private const int Ok = Gacha2WindowController.BOXGACHA_RESULT_OK;

    private void ListenToDraws(RecvMessage rm)
    {
        // These answers carry nothing that is used beyond a code, so one handler does for them
        // all. The value of IsOk is dropped, as its call has already reported any error.
        foreach (int id in (int[])[SV_BOXGACHA_LIST_RESULT, SV_BOXGACHA_DETAIL_RESULT, SV_BOXGACHA_PLAY_RESULT,
            SV_BOXGACHA_RESULT_CONFIRMED_RESULT, SV_BOXGACHA_ATTENTION_CONFIRMED_RESULT,
            SV_BOXGACHA_RECEIVE_BOX_INFO_RESULT, SV_BOXGACHA_ITEM_COMMAND_RESULT, SV_BOXGACHA_LEFT_INFO_RESULT])
        {
            addProtocolFuncMap(rm, id, static (game, body) => IsOk(game, body.readInt32()));
        }
        addProtocolFuncMap(rm, SV_BOXGACHA_LIST_NOTIFY, TakeBoxes);
        addProtocolFuncMap(rm, SV_BOXGACHA_DETAIL_NOTIFY, TakeBoxDetail);
        addProtocolFuncMap(rm, SV_BOXGACHA_PLAY_NOTIFY, TakeDraw);
        addProtocolFuncMap(rm, SV_BOXGACHA_RESULT_CONFIRMED_NOTIFY, static (game, body) =>
        {
            if (IsOk(game, body.readInt32()))
            {
                Draws(game)?.ConfirmedResult();
            }
        });
        addProtocolFuncMap(rm, SV_BOXGACHA_ATTENTION_CONFIRMED_NOTIFY, TakeConfirmation);
        addProtocolFuncMap(rm, SV_BOXGACHA_RECEIVE_BOX_INFO_NOTIFY, TakePrizes);
        // With no window the ?. skips the argument too, so the number isn't even read; that does
        // no harm, since nothing is read after it.
        addProtocolFuncMap(rm, SV_BOXGACHA_ITEM_COMMAND_NOTIFY, static (game, body) => Draws(game)?.m_storageWindow?.ShowResult(body.readInt32()));
        addProtocolFuncMap(rm, SV_BOXGACHA_LEFT_INFO_NOTIFY, static (game, body) =>
        {
            // The number and the string in front aren't used but must be read past to reach the
            // two counts.
            body.skipInt32();
            body.readSz2();
            Draws(game)?.m_detailInfo?.SetGachaLeft(body.readInt32(), body.readInt32());
        });
        // A good answer sets the banner that is already held once more, and any other code sets
        // null and so clears it.
        addProtocolFuncMap(rm, SV_BOXGACHA_BANNER_RESULT,
            static (game, body) => game.setMenuGachaBannerInfo(body.readInt32() == Ok ? game.m_menuGachaBannerInfo : null));
        addProtocolFuncMap(rm, SV_BOXGACHA_BANNER_NOTIFY, TakeBanner);
        addProtocolFuncMap(rm, SV_GACHA_TUTORIAL_STATUS_NOTIFY, static (game, body) =>
        {
            if (body.leftSize() > 0) // an empty one asks for nothing
            {
                game.changeGachaTutorialStatus((GachaTutorialStatus.State)body.readInt32());
            }
        });
    }

    /// <summary>
    /// Gives null while the inner window doesn't exist, so callers go through ?. or a pattern.
    /// </summary>
    private static Gacha2WindowController? Draws(GameDataSet game) => game.m_gacha2Window.m_gacha2Window;

    /// <summary>The window tells the player of errors.</summary>
    private static bool IsOk(GameDataSet game, int code)
    {
        if (code != Ok)
        {
            Draws(game)?.ReceiveError(code);
        }
        return code == Ok;
    }

    private static void TakeBoxes(GameDataSet game, BinaryAdapter body)
    {
        int code = body.readInt32();
        // The known boxes are replaced only when the code is Ok and the list could be read; a null
        // list leaves them alone. An empty list does clear them.
        if (code == Ok && body.ReadList(body.readInt8(), ReadListedBox) is { } boxes)
        {
            game.m_gachaInfoList.Clear();
            game.m_gachaInfoList.AddRange(boxes);
        }
        // Called with every code, so the window learns of failures here and IsOk isn't needed.
        Draws(game)?.ReceiveGachaListResult(code);
    }

    private static Gacha2Info ReadListedBox(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        Gacha2Info box = ReadBox(body);
        box.transactionId = body.readSz2();
        box.leftPrizeNum = body.readInt32();
        ReadCurrency(body, box);
        chunk.end();
        return box;
    }

    private static Gacha2Info ReadBox(BinaryAdapter body)
    {
        // An initializer runs in the order written, so id, name and flag must stay in this order
        // to match the body.
        var box = new Gacha2Info { gachaId = body.readSz2(), gachaName = body.readSz2(), leftGachaFlag = body.readInt8() == 1 };
        ReadDates(body, box);
        return box;
    }

    private static void ReadDates(BinaryAdapter body, Gacha2Info box)
    {
        box.startDate = body.readInt64();
        box.endDate = body.readInt64();
        box.receiveExpireDate = body.readInt64();
    }

    /// <summary>
    /// Sets the banner for the menu. With several entries the last one wins, and with none, or a
    /// code other than Ok, null is set.
    /// </summary>
    private static void TakeBanner(GameDataSet game, BinaryAdapter body)
    {
        Gacha2Info? banner = null;
        for (int left = body.readInt32() == Ok ? body.readInt8() : 0; left > 0; left--)
        {
            BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
            banner = ReadBox(body);
            // A banner entry has no currency byte, unlike a listed box, so the type is fixed at 1
            // here.
            banner.SetCurrencyInfo(1);
            chunk.end();
        }
        game.setMenuGachaBannerInfo(banner);
    }

    private static void TakeBoxDetail(GameDataSet game, BinaryAdapter body)
    {
        int code = body.readInt32();
        if (code == Ok)
        {
            Gacha2Info box = ReadDetail(body);
            // A box already in the list is replaced at its place, which keeps the order. FindIndex
            // gives -1 for an unknown one, which isn't added but still becomes the selected box.
            int at = game.m_gachaInfoList.FindIndex(known => known.gachaId == box.gachaId);
            if (at >= 0)
            {
                game.m_gachaInfoList[at] = box;
            }
            if (Draws(game) is { } window)
            {
                window.m_selectedGachaInfo = box;
            }
        }
        Draws(game)?.ReceiveGachaDetailInfo(code);
    }

    private static Gacha2Info ReadDetail(BinaryAdapter body)
    {
        var box = new Gacha2Info { gachaId = body.readSz2(), gachaName = body.readSz2(), isLoadedDetail = true };
        box.gachaAttention = body.readSz2();
        box.gachaAttentionConfirmed = body.readInt8() == 1;
        box.boxGachaAttention = body.readSz2();
        box.boxGachaAttentionConfirmed = body.readInt8() == 1;
        box.leftGachaNum = body.readInt32();
        box.leftPrizeNum = body.readInt32();
        box.playNum = body.readInt32();
        box.transactionId = body.readSz2();
        // The detail has no flag of its own, as the list entry does, so it is worked out from the
        // count: 3 left gives true, 0 gives false.
        box.leftGachaFlag = box.leftGachaNum > 0;
        ReadDates(body, box);
        // Prices come in pairs of a number of draws and its price. The draws must be read into a
        // variable first, as they are the key under which the price is stored.
        for (int left = body.readInt8(); left > 0; left--)
        {
            int draws = body.readInt8();
            box.priceList[draws] = body.readInt32();
        }
        ReadCurrency(body, box);
        // The byte has the opposite sense of the field: 0 sets isNotExchange to true.
        box.isNotExchange = body.readInt8() == 0;
        return box;
    }

    private static void ReadCurrency(BinaryAdapter body, Gacha2Info box)
    {
        box.SetCurrencyInfo(body.readInt8());
        // Tests the type after SetCurrencyInfo has run. Anything but 1 or 2 is reported as damage
        // to the body, with the value in the text.
        if (box.priceType is not (1 or 2))
        {
            body.ReportDamage($"Gacha2Info.SetCurrencyInfo(): invalid priceType({box.priceType})");
        }
    }

    private static void TakeDraw(GameDataSet game, BinaryAdapter body)
    {
        int code = body.readInt32();
        // Read before the code is checked, because the box id comes directly behind the code and
        // ahead of the transaction.
        string box = body.readSz2();
        if (code == Ok)
        {
            string transaction = body.readSz2();
            if (body.ReadList(body.readInt8(), ReadPrize) is not { } prizes)
            {
                return; // the purse stands behind the prizes
            }
            // The result and the points are in place before ReceiveExecuteGacha is called, so the
            // window hears of the draw last.
            game.setGacha2Result(new(box, transaction, [.. prizes]));
            game.recvAccountPointFromByte(body);
        }
        Draws(game)?.ReceiveExecuteGacha(code);
    }

    private static Gacha2DataItem ReadPrize(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        var prize = new Gacha2DataItem { itemSrcId = body.readInt32(), rareNameId = body.readInt8(), name = body.readSz2() };
        // The flag may be missing at the end of an entry. The size is asked first, so nothing is
        // read past the entry and the flag is then false.
        prize.isNoUseSexBit = chunk.leftDataSize >= 1 && body.readInt8() == 1;
        chunk.end();
        prize.rareIdAfter = Gacha2DataItem.GetRareIdFromRareNameId(prize.rareNameId);
        // Needs rareIdAfter from the line above. Next(100) gives 0 to 99, so the rarity shown
        // before is chosen here by chance and isn't sent by the server.
        prize.rareIdBefore = Gacha2DataItem.ChooseBefore(prize.rareIdAfter, System.Random.Shared.Next(100));
        return prize;
    }

    private static void TakeConfirmation(GameDataSet game, BinaryAdapter body)
    {
        if (!IsOk(game, body.readInt32()))
        {
            return;
        }
        body.readSz2();
        // The type tells which of two windows asked for the confirmation; any other value is
        // passed over.
        switch (body.readInt8())
        {
            case Gacha2WindowController.ATTENSION_CONFIRMTYPE_GACHA:
                Draws(game)?.m_detailInfo?.FinishAttentionConfirm();
                break;
            case Gacha2WindowController.ATTENSION_CONFIRMTYPE_STORAGE:
                Draws(game)?.m_storageWindow?.FinishAttentionConfirm();
                break;
        }
    }

    private static void TakePrizes(GameDataSet game, BinaryAdapter body)
    {
        body.skipInt32();
        body.readSz2();
        // An empty list is still handed on, whereas a null one leaves the storage window as it is.
        if (body.ReadList(body.readInt8(), ReadStoredPrize) is { } prizes)
        {
            Draws(game)?.m_storageWindow?.ReceiveGachaItemList([.. prizes]);
        }
    }

    private static Gacha2StorageWindowController.Gacha2ExchangeItemInfo ReadStoredPrize(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        int item = body.readInt32();
        string name = body.readSz2();
        int amount = body.readInt32();
        string rare = body.readSz2();
        int stack = body.readInt32();
        int rarity = body.readInt32();
        bool fitsAnySex = chunk.leftDataSize >= 1 && body.readInt8() == 1;
        chunk.end();
        // The constructor takes stack before amount, but the body has amount before stack, so
        // check both orders before moving either.
        return new(item, name, stack, amount, rare, rarity, fitsAnySex);
    }
}
