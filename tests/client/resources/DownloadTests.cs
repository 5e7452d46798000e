/*
 * Drives ResourceManager against a FileServer held in memory, to pin down when blocks are asked
 * for, shared, repeated, resumed from the disk or given up. Ask queues a request with an Asker as
 * its observer, Exchange runs a frame and then a round of answers, and Until repeats this till the
 * Asker has its texts; Get does the whole in one call. The server stays silent until a test makes
 * it answer, so the order of these calls decides what is tested. Server.Asked is the log of
 * requested blocks that many checks read.
 */
using System.Text;
using Xunit;
using yxMobile;
using static yxMobile.ResourceManager;

namespace ClientTests;

/// <summary>Resources that are asked for by id, from a server that a test holds in its hands.</summary>
public sealed class DownloadTests : DownloadBench
{
    public DownloadTests()
    {
        // Each text has 17 bytes, which at the bench's block size of 4 makes five blocks, the last
        // with a single byte. Block numbers and sums in the tests rest on that.
        foreach (string id in (string[])["ZD000010", "ZD000020", "MV000001"])
        {
            Server.Files[id] = Bytes($"the file {id}");
        }
    }

    [Fact]
    public void A_second_start_without_changed_files_asks_for_nothing()
    {
        Assert.Equal(["the file ZD000010", "the file ZD000020"], Get(ADL_FLAG_DL_SAVE, "ZD000010", "ZD000020"));
        Assert.Equal(10, Server.Asked.Count);
        // With known sizes the progress counts blocks: two files of 17 bytes give 5 + 5 blocks and
        // 34 bytes.
        Assert.Equal((10, 34), (Manager.m_downloadInfo.m_serverCompleteNum, Manager.m_downloadInfo.m_serverCompleteSize));
        // Files reach the disk through a queue, which must be empty before the restart, or the
        // second start would find nothing to reuse.
        WriteAll();
        KillAndStart();
        Server.Asked.Clear();
        Assert.Equal(["the file ZD000010", "the file ZD000020"], Get(ADL_FLAG_DL_SAVE, "ZD000010", "ZD000020"));
        Assert.Empty(Server.Asked);
        // Ask hashes what the server holds now, so the cached copy no longer matches. The 12 new
        // bytes make blocks 0 to 2, and the unchanged file is not asked for.
        Server.Files["ZD000020"] = Bytes("a newer file");
        Assert.Equal(["the file ZD000010", "a newer file"], Get(ADL_FLAG_DL_SAVE, "ZD000010", "ZD000020"));
        Assert.Equal(["ZD000020 0", "ZD000020 1", "ZD000020 2"], Server.Asked);
    }

    [Theory]
    [InlineData("the file of a bad disk")]
    [InlineData("")]
    public void A_file_that_was_changed_on_the_disk_is_fetched_again(string changed)
    {
        Get(ADL_FLAG_DL_SAVE, "ZD000010");
        WriteAll();
        File.WriteAllText(InCache("ZD000010"), changed);
        // Without dropping the loads in memory, the text could come from there and the changed
        // file would not be put to the test.
        DownloadResourceInfoManager.getInstance().cleanup();
        Assert.Equal(["the file ZD000010"], Get(ADL_FLAG_DL_SAVE, "ZD000010"));
        Assert.Equal(["the file ZD000010"], Get(ADL_FLAG_CACHE_POSITIVE, "ZD000010"));
    }

    [Fact]
    public void An_interrupted_film_goes_on_where_it_was()
    {
        InterruptFilm();
        Assert.Equal(["the file MV000001"], Get(ADL_FLAG_DL_SAVE_PARTS, "MV000001"));
        Assert.Equal(["MV000001 3", "MV000001 4"], Server.Asked);
        // Files in the film folder may outlive the handover by some frames, so their removal is
        // waited for.
        Until(static () => Directory.GetFiles(CacheLib.pathMovie).Length == 0, Frame);
    }

    [Fact]
    public void A_part_that_was_changed_on_the_disk_spoils_one_try_and_no_more()
    {
        InterruptFilm();
        // Four bytes are as long as a block, so the length gives nothing away. The failed try must
        // also get rid of the bad part, or the second would fail on the same bytes.
        File.WriteAllText(Directory.GetFiles(CacheLib.pathMovie)[0], "evil");
        Assert.Equal([null], Get(ADL_FLAG_DL_SAVE_PARTS, "MV000001"));
        Assert.Equal(["the file MV000001"], Get(ADL_FLAG_DL_SAVE_PARTS, "MV000001"));
    }

    /// <summary>
    /// LOST and BLOCK only delay the film, while DATA_SIZE ends in null, and the result is the same
    /// whether blocks come from the server or from parts on the disk.
    /// </summary>
    [Theory]
    [InlineData(FORCE_ERROR_MODE.LOST, false, "the file MV000001")]
    [InlineData(FORCE_ERROR_MODE.BLOCK, false, "the file MV000001")]
    [InlineData(FORCE_ERROR_MODE.DATA_SIZE, false, null)]
    [InlineData(FORCE_ERROR_MODE.LOST, true, "the file MV000001")]
    [InlineData(FORCE_ERROR_MODE.BLOCK, true, "the file MV000001")]
    [InlineData(FORCE_ERROR_MODE.DATA_SIZE, true, null)]
    public void Errors_of_testers_hit_blocks_from_the_server_and_from_the_disk(FORCE_ERROR_MODE error, bool resumed, string? result)
    {
        if (resumed)
        {
            InterruptFilm();
        }
        Manager.setForceErrorMode(error, 100);
        Asker asker = Ask(ADL_FLAG_DL_SAVE_PARTS, "MV000001");
        // The clock stands still in these rounds, so a failed block is not requested again: one
        // request goes out without parts, and none while parts on the disk are being read.
        for (int i = 0; i < 5; i++)
        {
            Exchange();
        }
        Assert.Equal(resumed ? 0 : 1, Server.Asked.Count);
        Manager.setForceErrorMode(FORCE_ERROR_MODE.NONE, 0);
        // A block that was lost is tried again only after time has passed.
        Clock.Pass(20);
        Until(asker);
        Assert.Equal([result], asker.Got!);
        Until(static () => Directory.GetFiles(CacheLib.pathMovie, "*.new").Length == 0, Frame);
    }

    [Fact]
    public void A_file_of_unknown_size_counts_as_one_and_its_bytes_add_up()
    {
        var asker = new Asker();
        // With size 0 the number of blocks is not known beforehand, so the file counts as 1 and
        // not as 5. Its 17 bytes are learned from the answer.
        Manager.autoDLGetBytesFromResourceIds([new("ZD000010", null, 0)], 1, "", 0, false, asker);
        Until(asker);
        DownloadInfo progress = Manager.getDownloadInfo();
        Assert.Equal((1, 1, 17, 17), (progress.m_serverReqNum, progress.m_serverCompleteNum, progress.m_serverReqSize, progress.m_serverCompleteSize));
    }

    [Fact]
    public void A_file_that_changes_on_the_server_meanwhile_begins_anew_three_times()
    {
        Asker asker = Ask(0, "ZD000010");
        // Blocks carry the hash of the whole file, so a change between two answers shows in the
        // later one. The first start and three new ones make four requests for block 0, then null
        // is told. The limit of 9 ends the loop if that does not happen.
        for (int change = 0; asker.Got is null && change < 9; change++)
        {
            Frame();
            Server.Answer(Manager);
            Server.Files["ZD000010"] = Bytes($"change {change} of it");
            Server.Answer(Manager);
        }
        Assert.Equal([null], asker.Got!);
        Assert.Equal(4, Server.Asked.Count(static a => a == "ZD000010 0"));
    }

    [Fact]
    public void As_many_files_as_run_at_a_time_may_change_at_once()
    {
        string[] ids = [.. Enumerable.Range(1, 5).Select(static i => $"ZD00010{i}")];
        foreach (string id in ids)
        {
            Server.Files[id] = Bytes("the first version");
        }
        Asker[] askers = [.. ids.Select(id => Ask(0, id))];
        // Downloads of the first version must be under way before the files change, or none would
        // have to begin anew.
        Exchange();
        foreach (string id in ids)
        {
            Server.Files[id] = Bytes("a newer version");
        }
        Until(() => askers.All(static a => a.Got is not null), () => Exchange());
        Assert.All(askers, static a => Assert.Equal("a newer version", a.Got![0]));
    }

    [Fact]
    public void Lost_blocks_are_asked_for_twice_more_and_then_given_up()
    {
        Asker asker = Ask(0, "ZD000010");
        // The server is not made to answer, so only the clock moves. During 61 steps the observer
        // hears nothing; the frame after them gives up, with three requests made in all.
        for (int i = 0; i < 61; i++)
        {
            Assert.Null(asker.Got);
            Frame();
            Clock.Pass(1);
        }
        Frame();
        Assert.Equal((3, null), (Server.Asked.Count, asker.Got!.Single()));
    }

    /// <summary>Size of the file, number of blocks, number of the block, bytes in it.</summary>
    [Theory]
    [InlineData(0, 1, 0, 4)]
    [InlineData(-5, 1, 0, 4)]
    [InlineData(int.MaxValue, 1, 0, 4)]
    [InlineData(16, 0, 0, 4)]
    [InlineData(16, int.MaxValue, 0, 4)]
    [InlineData(16, 4, 4, 4)]
    [InlineData(16, 4, -1, 4)]
    [InlineData(16, 4, 0, 400)]
    [InlineData(16, 4, 0, -4)]
    public void A_damaged_block_costs_one_resource_and_no_more(int size, int blocks, int number, int length)
    {
        Asker asker = Ask(0, "ZD000010");
        // A sound block would have size 16, 4 blocks, a number from 0 to 3 and length 4. The cases
        // depart from this: a length of 400, for instance, claims more than the 4 bytes that
        // follow. The fields keep the order that FileServer.Send uses.
        FileServer.Deliver(Manager, Wire.ProtocolIds.SV_FILEDATA_RESULT,
            to => to.Text32("ZD000010").I32(size).I32(4).I32(blocks).I32(number).I32(length).Bytes(new byte[16]).Bytes(new byte[4]));
        Assert.Equal([null], asker.Got!);
        Assert.Equal(["the file ZD000020"], Get(0, "ZD000020"));
    }

    [Fact]
    public void Two_who_want_the_same_share_one_download_until_both_give_up()
    {
        Asker one = Ask(0, "ZD000010"), two = Ask(0, "ZD000010");
        // The first block is requested within the call of Ask, before any frame, and the second
        // asker joins that download.
        Assert.Single(Server.Asked);
        // Ask registers with the number 7, and -1 matches it too. The download stays queued while
        // the other observer wants it; the last cancel removes it, and one more finds nothing and
        // returns false.
        Assert.True(Manager.cancelDLFromObserver(one, -1) && one.Deleted == 1 && Manager.containsSendQueue("ZD000010"));
        Assert.True(Manager.cancelDLFromObserver(two, 7) && !Manager.containsSendQueue("ZD000010"));
        Assert.Equal((0, false), (Manager.getServerRequestQueueNum(), Manager.cancelDLFromObserver(two, -1)));
        Server.Answer(Manager); // comes too late and is ignored
        Assert.Null(two.Got);
    }

    [Fact]
    public void Without_a_connection_each_missing_resource_is_told_as_missing()
    {
        Store("ZD000020", "the file ZD000020");
        Server.State = RMQ.IRMQState.IRMQ_STATE_CONNECTFAIL;
        // Results keep the order of the ids, with null in the place of the one that is not in the
        // cache.
        Assert.Equal([null, "the file ZD000020"], Get(0, "ZD000010", "ZD000020"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_file_that_the_server_does_not_have_keeps_no_other_from_coming(bool allAtOnce)
    {
        Manager.setRequestSomeFileMode(allAtOnce);
        // The entry must exist because Ask reads its bytes for hash and length. Being empty, it
        // makes the server answer with size 0 and no blocks.
        Server.Files["ZD000030"] = [];
        Assert.Equal([null, "the file ZD000010", "the file ZD000020"], Get(0, "ZD000030", "ZD000010", "ZD000020"));
        Assert.Single(Server.Asked, "ZD000030 0");
    }

    [Fact]
    public void What_is_loaded_is_handed_over_at_once_and_an_observer_may_ask_for_more()
    {
        Asker holder = Ask(0, "ZD000010");
        // This runs inside resourcesReady, so the queue grows while the manager is still handing
        // over results.
        holder.OnReady = () => Ask(0, "ZD000020");
        Until(holder);
        // No frame runs from here on: the loaded text comes within the call, and the queue holds
        // only what OnReady asked for. With a maximum of 1 it is full, and even a loaded resource
        // is refused.
        Asker again = Ask(0, "ZD000010");
        Assert.Equal(["the file ZD000010"], again.Got!);
        Assert.Equal(1, Manager.requestQueueSize());
        Manager.setMaxQueue(1);
        Assert.False(Manager.autoDLGetBytesFromResourceIds([new("ZD000010", null, 0)], 1, "", 0, false, again));
    }

    [Fact]
    public void In_single_mode_one_block_is_on_its_way()
    {
        Manager.setRequestMode(REQUEST_MODE_SINGLE);
        Manager.setRequestSomeFileMode(true);
        Asker asker = Ask(0, "ZD000010", "ZD000020");
        // Both files are in progress and take turns block by block, yet at most one request waits
        // for its answer. The bound of 100 ends a run that gets stuck.
        for (int i = 0; asker.Got is null && i < 100; i++)
        {
            Frame();
            Assert.True(Server.Waiting.Count <= 1);
            Server.Answer(Manager);
        }
        Assert.Equal(["the file ZD000010", "the file ZD000020"], asker.Got!);
        Assert.Equal("ZD000010 0, ZD000020 0, ZD000010 1, ZD000020 1", string.Join(", ", Server.Asked.Take(4)));
    }

    [Fact]
    public void The_files_of_a_model_are_asked_for_once()
    {
        var told = new List<string>();
        var asker = new ModelAsker((id, files) =>
            told.Add($"{id}: {(files is null ? "unknown" : string.Join(' ', files.Select(static f => $"{f.m_id} {f.getSize()} {f.m_hash.Length}")))}"));
        // Two callers want model 1001 and one wants 1002, so two messages wait, and a single
        // answer serves both callers of 1001.
        Manager.startLoadModelHash(1, 1001, asker);
        Manager.startLoadModelHash(2, 1001, asker);
        Manager.startLoadModelHash(3, 1002, asker);
        Assert.Equal(2, Server.Waiting.Count);
        // After the model's number and the count come name, size and hash of the files. TX01 has
        // size 0 and no hash behind it, so its hash length is 0. A count of 0 is told as null.
        FileServer.Deliver(Manager, Wire.ProtocolIds.SV_MODELHASH_RESULT,
            static to => to.I32(1001).I32(2).Text8("MI01").I32(5).Bytes(new byte[16]).Text8("TX01").I32(0));
        FileServer.Deliver(Manager, Wire.ProtocolIds.SV_MODELHASH_RESULT, static to => to.I32(1002).I32(0));
        Frame();
        Assert.Equal(["1: MI01 5 16 TX01 0 0", "2: MI01 5 16 TX01 0 0", "3: unknown"], told);
        Assert.Equal((2, null), (Manager.findLoadModelHash(1001)!.Length, Manager.findLoadModelHash(1002)));
    }

    private string?[] Get(int flags, params string[] ids)
    {
        Asker asker = Ask(flags, ids);
        Until(asker);
        return asker.Got!;
    }

    private Asker Ask(int flags, params string[] ids)
    {
        // Hash and length are taken at the moment of the call, so changing a file afterwards makes
        // the request outdated. An id that is not in Server.Files throws here.
        var asker = new Asker();
        Assert.True(Manager.autoDLGetBytesFromResourceIds(Array.ConvertAll(ids,
            id => new ResourceIdDataSet(id, util.Util.makeHash(Server.Files[id]), Server.Files[id].Length)), 7, "", flags, false, asker));
        return asker;
    }

    private void Until(Asker asker) => Until(() => asker.Got is not null, () => Exchange());

    /// <summary>The program is killed when three of the film's five blocks are on the disk.</summary>
    private void InterruptFilm()
    {
        Asker first = Ask(ADL_FLAG_DL_SAVE_PARTS, "MV000001");
        for (int i = 0; i < 3; i++)
        {
            Exchange();
        }
        // Blocks that arrived are only queued for writing, so the queue is worked until three
        // files whose names end in ] are there.
        Until(static () => Directory.GetFiles(CacheLib.pathMovie, "*]").Length == 3, static () => CacheLib.cachingProceed(0));
        Manager.clearQueue();
        Assert.Null(first.Got);
        KillAndStart();
        // Requests from before the restart must neither be answered in the new run nor count in
        // its log.
        Server.Waiting.Clear();
        Server.Asked.Clear();
    }

    private sealed class Asker : IResourceManagerObserver
    {
        /// <summary>The texts of the resources; null before they came.</summary>
        public string?[]? Got { get; private set; }

        public int Deleted { get; private set; }

        public Action? OnReady { get; set; }

        public void resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[] datas)
        {
            // Got is set first, so that the result is in place when OnReady runs. A null entry is
            // a resource that could not be had.
            Got = Array.ConvertAll(datas, static d => d is null ? null : Encoding.UTF8.GetString(d.getbyte!));
            OnReady?.Invoke();
        }

        public void requestDeleted(long id, ResourceIdDataSet[] idList) => Deleted++;
    }

    private sealed class ModelAsker(Action<long, ResourceIdDataSet[]?> told) : IResourceManagerLoadHashObserver
    {
        public void hashLoaded(long id, ResourceIdDataSet[]? idList) => told(id, idList);
    }
}
