/*
 * Applies the server's messages to the matching SyncItemDataList. recvMessage reads the header,
 * opens an edit, lets the handler for the message type run its operations, and then commits or
 * cancels by the Outcome before it tells the observers. The session id and send counter kept in
 * the list show whether a message was missed; if so, a reload is reported. opAll, opParts and
 * ChangeId do the work on entries and use ReadFields for the values. analyzeSyncItemDataStream
 * reuses opAll on a temporary list for records outside any list.
 */
using static Wire.ProtocolIds;
using static yxMobile.SyncItemManager.OperationType;

namespace yxMobile;

/// <summary>The two messages: one sends records of a list, the other changes to it. A damaged one never replaces a part of a list.</summary>
public sealed partial class SyncItemManager
{
    private enum Outcome
    {
        Commit,
        /// <summary>
        /// The edit is cancelled and the observers hear nothing. As the send counter is not moved
        /// on either, the next operation message no longer follows and asks for the reload.
        /// </summary>
        Drop,

        /// <summary>The list is out of step with the server's.</summary>
        Reload
    }

    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        if (protocolType is not (SV_SYNC_ITEMDATA_LIST_NOTIFY or SV_SYNC_ITEMDATA_OPERATION_NOTIFY))
        {
            return;
        }
        Header header = Header.Read(binAdp);
        // An open edit here means that a message for this list is still being applied, so a nested
        // call is turned away.
        if (getSyncItemDataList(header.ListType) is not { } list || !list.beginEdit())
        {
            return;
        }
        Outcome outcome;
        try
        {
            // Header.Read does not check its own reads. Checking inside the try makes a cut header
            // end in a reload with the edit closed.
            ThrowIfCut(binAdp);
            outcome = protocolType == SV_SYNC_ITEMDATA_LIST_NOTIFY
                ? recvSyncItemDataListNotify(list, header, binAdp)
                : recvSyncItemDataOperationNotify(list, header, binAdp);
        }
        catch (Exception e) // of any kind: an edit that stayed open would make the list ignore all later messages
        {
            Log.Warning($"A damaged message for {header.ListType} was dropped: {e.Message}");
            outcome = Outcome.Reload;
        }
        // Closed before the observers are told, so their lookups see the committed entries.
        // Cancelling restores which entries the list has, not the fields of items already changed,
        // because the edit shares them.
        list.endEdit(cancel: outcome != Outcome.Commit);
        if (outcome == Outcome.Commit)
        {
            list.m_prevRecvSendCnt = header.SendCounter;
            observerOnUpdate(header.ListType, header.ReqNo);
        }
        else if (outcome == Outcome.Reload)
        {
            observerOnReload(header.ListType);
        }
        // Cleared only after the observers were told, so that the old and new ids can still be
        // matched during their calls.
        list.clearReplaceSyncDataIdMap();
    }

    /// <summary>Reads records that belong to no list, as in the line-up of a draw.</summary>
    /// <param name="result">Gets an item for each record, or null for a placeholder.</param>
    /// <returns>False when the records are damaged; nothing is added then.</returns>
    public bool analyzeSyncItemDataStream(List<ItemDataSet?> result, BinaryAdapter binAdp)
    {
        // Serves only as a container. Its type keeps opAll out of the branch for the delivery box,
        // and an edit must be open or addItem would store nothing.
        var list = new SyncItemDataList(ItemListType.ITEM_LIST_ITEMBOX);
        list.beginEdit();
        try
        {
            while (NextOperation(binAdp) is var operation and not OP_TYPE_END)
            {
                long id = ReadSyncId(binAdp);
                if (operation == OP_TYPE_ALL)
                {
                    // With append, records that have a header are added without a search, so equal
                    // ids in a line-up each keep their own place.
                    opAll(list, id, binAdp, append: true);
                }
                else if (operation == OP_TYPE_NOP)
                {
                    list.addItem(new SyncItemDataSet(id));
                }
            }
        }
        catch (InvalidDataException e)
        {
            Log.Warning($"Damaged item records were dropped: {e.Message}");
            return false;
        }
        list.endEdit(cancel: false);
        // Reached only when all records were read, so the caller's list never gets a part of them.
        // An item with id 0 counts as a placeholder too.
        result.AddRange(list.m_itemList!.Select(static entry => entry.m_itemDataSet is { lItemId: not 0 } item ? item : null));
        return true;
    }

    private static Outcome recvSyncItemDataListNotify(SyncItemDataList list, Header header, BinaryAdapter body)
    {
        int capacity = body.readInt24();
        int held = body.readInt24();
        int firstRecord = body.readInt24();
        int endRecord = body.readInt24();
        body.readInt32(); // not used
        ThrowIfCut(body);

        // The clearing counts as a record: with first 0 and end 3, a clear and two items complete
        // the message. With equal numbers nothing is read and only the totals are taken over; an
        // end below the first can never match and drops the message.
        int expected = endRecord - firstRecord, handled = 0;
        bool append = false;
        while (handled < expected && NextOperation(body) is var operation and not OP_TYPE_END)
        {
            if (operation == OP_TYPE_CLEAR_LIST)
            {
                list.RestartEdit();
                list.m_syncSessionId = header.SessionId;
                // Makes the rest of this message pass Follows: for send counter 7 the list gets 6,
                // and the commit then stores 7. Both values are set on the list at once, outside
                // the edit.
                list.m_prevRecvSendCnt = unchecked(header.SendCounter - 1);
                append = true;
                handled++;
                continue;
            }
            if (!header.Follows(list))
            {
                return Outcome.Reload;
            }
            long id = ReadSyncId(body);
            if (operation == OP_TYPE_ALL)
            {
                opAll(list, id, body, append);
                handled++;
            }
            else if (operation == OP_TYPE_DEL)
            {
                list.delItem(id);
                handled++;
            }
        }
        if (handled != expected)
        {
            return Outcome.Drop;
        }
        // The totals are not part of the edit, so they wait until the message is known to be
        // complete.
        list.setItemListAllNum(held);
        list.m_itemListMaxNum = capacity;
        return Outcome.Commit;
    }

    private static Outcome recvSyncItemDataOperationNotify(SyncItemDataList list, Header header, BinaryAdapter body)
    {
        if (!header.Follows(list))
        {
            return Outcome.Reload;
        }
        bool allIdsFound = true;
        while (NextOperation(body) is var operation and not OP_TYPE_END)
        {
            // This operation has no sync id, so it must be handled before one is read. It tests
            // the edit as left by the operations before it.
            if (operation == OP_TYPE_CHECK_CRC)
            {
                if (!MatchesServer(list, body))
                {
                    return Outcome.Reload;
                }
                continue;
            }
            long id = ReadSyncId(body);
            switch (operation)
            {
                case OP_TYPE_ALL:
                    opAll(list, id, body, append: false);
                    break;
                case OP_TYPE_DEL:
                    list.delItem(id);
                    break;
                case OP_TYPE_CHANGE_ID:
                    allIdsFound &= ChangeId(list, id, body);
                    break;
                // These change nothing here, but their fields must be read past so that the next
                // operation starts at the right byte.
                case OP_TYPE_SORT or OP_TYPE_CLEAR_LIST or OP_TYPE_NOP or < 0 or > OP_TYPE_DR_APPEARANCE_EQUIP:
                    opSkip(body);
                    break;
                default:
                    opParts(list, id, body);
                    break;
            }
        }
        return allIdsFound ? Outcome.Commit : Outcome.Reload;
    }

    private static OperationType NextOperation(BinaryAdapter body) => body.leftSize() > 0 ? (OperationType)body.readInt8() : OP_TYPE_END;

    /// <summary>
    /// Checked at once, because a cut id could otherwise match a wrong entry and delete or change
    /// it.
    /// </summary>
    private static long ReadSyncId(BinaryAdapter body)
    {
        long id = body.readInt64();
        ThrowIfCut(body);
        return id;
    }

    private static bool MatchesServer(SyncItemDataList list, BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock check = body.chunkBlockStart();
        int count = body.readInt32();
        int sum = body.readInt32();
        check.end();
        ThrowIfCut(body);
        // A placeholder adds 1 to the count and 0 to the sum. The sum wraps, as 2147483647 + 1
        // gives -2147483648, and does not depend on the order of the entries.
        if (count != list.getEditItemListNum() || sum != list.calcAllCrc())
        {
            return false;
        }
        list.setItemListAllNum(count);
        return true;
    }

    /// <returns>False when the list has no such entry.</returns>
    private static bool ChangeId(SyncItemDataList list, long oldId, BinaryAdapter body)
    {
        long newId = ReadSyncId(body);
        list.addReplaceSyncDataId(oldId, newId);
        if (list.getSyncItemDataSetFromSyncDataId(oldId) is not { m_itemDataSet: { } item } entry)
        {
            return false;
        }
        // Damaged fields throw here, before either id changes. Afterwards the ids of item and
        // entry are set together, since lookups use the entry's and readers of the item see its
        // own.
        modifyItem(item, body);
        item.lItemId = newId;
        entry.setSyncDataId(newId);
        if (list.m_itemListType == ItemListType.ITEM_LIST_DELIVERYBOX)
        {
            item.nPayIndex = unchecked((int)newId);
        }
        return true;
    }

    /// <summary>Reads a whole item, or more of one that the list has.</summary>
    /// <param name="append">The list was just cleared, so a new entry replaces none.</param>
    private static void opAll(SyncItemDataList list, long id, BinaryAdapter body, bool append)
    {
        var mask = (Mask)body.readUByte();
        bool hasHeader = (mask & Mask.HEADER) != 0;
        // A header announces a whole item, which gets a new object in place of the old one.
        // Without a header the record adds to the item that the list has, for example its details.
        ItemDataSet? known = hasHeader ? null : list.getSyncItemDataSetFromSyncDataId(id)?.m_itemDataSet;
        ItemDataSet item = known ?? new ItemDataSet { lItemId = id };
        if (body.leftSize() > 0)
        {
            if (hasHeader)
            {
                ReadItemHeader(list, item, body);
            }
            if (known is null)
            {
                ReadFields(item, body);
            }
            else
            {
                modifyItem(item, body);
            }
            // Only ever switched on: a later record without the mark does not take the details
            // back.
            item.bDetailInfo |= (mask & Mask.DETAIL) != 0;
        }
        ThrowIfCut(body);
        if (append && hasHeader)
        {
            list.addItem(new SyncItemDataSet(id, item));
        }
        else if (known is null)
        {
            list.setItem(new SyncItemDataSet(id, item));
        }
        list.clearLoadingDetail(id);
    }

    private static void ReadItemHeader(SyncItemDataList list, ItemDataSet item, BinaryAdapter body)
    {
        item.nItemNum = body.readInt24();
        item.nCrc = body.readInt32();
        item.nCategory = body.readInt8();
        item.nSlotType = body.readInt8();
        item.nSyncFlags = body.readInt32();
        item.setName(body.readString8S());
        // The header has no stack count; a field read after it may replace this.
        item.nStackCnt = 1;
        if (list.m_itemListType == ItemListType.ITEM_LIST_DELIVERYBOX)
        {
            item.bDeliveryBoxFlag = true;
            // Keeps the low 32 bits of the id: 4294967301, which is 2^32 + 5, gives 5. ChangeId
            // repeats this for a new id.
            item.nPayIndex = unchecked((int)item.lItemId);
        }
    }

    private static void opParts(SyncItemDataList list, long id, BinaryAdapter body)
    {
        if (list.getSyncItemDataSetFromSyncDataId(id)?.m_itemDataSet is { } item)
        {
            modifyItem(item, body);
        }
        else
        {
            opSkip(body);
        }
    }

    private static void opSkip(BinaryAdapter body) => ReadFields(item: null, body);

    /// <summary>Changes an item that windows may be showing. The fields are tried on a spare item first: damaged ones must not reach it.</summary>
    private static void modifyItem(ItemDataSet item, BinaryAdapter body)
    {
        // ReadFields throws in the trial run, before the real item is touched. The offset is then
        // put back and the same bytes are read again, so reading a field must depend on nothing
        // but its bytes.
        int start = body.m_ofs;
        ReadFields(new ItemDataSet(), body);
        body.m_ofs = start;
        ReadFields(item, body);
    }

    /// <summary>How both messages begin.</summary>
    private readonly record struct Header(ItemListType ListType, int ReqNo, int SessionId, int SendCounter)
    {
        public static Header Read(BinaryAdapter body)
        {
            body.readInt32(); // not used
            // Arguments are evaluated in the order written, which is the order on the wire, so
            // they must not be rearranged.
            var header = new Header(
                ListType: (ItemListType)body.readInt8(),
                ReqNo: body.readInt32(),
                SessionId: body.readInt32(),
                SendCounter: body.readInt32());
            body.readInt32(); // not used
            return header;
        }

        /// <summary>No message was lost between the last one of the list and this.</summary>
        public bool Follows(SyncItemDataList list) => SessionId == list.m_syncSessionId && SendCounter == unchecked(list.m_prevRecvSendCnt + 1);
    }
}
