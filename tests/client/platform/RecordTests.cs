/*
 * Checks how the client packs, scrambles and stores its local records. The lower layers come
 * first: LZComp packing, the Blowfish cipher, then Scramble, which wraps bytes and a key name into
 * Base64 text. The later tests go through RecordStore and look at StoredSettings beneath it, to
 * pin the stored form as well as the round trip. Several tests begin by expecting that nothing is
 * stored, so each needs the fresh OwnDataFolder that comes with its own class instance.
 */
using System.Text;
using Engine;
using FsCheck.Xunit;
using wrap;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class RecordTests : IDisposable
{
    private readonly OwnDataFolder _data = new();

    public void Dispose() => _data.Dispose();

    /// <summary>
    /// The first four bytes are the unpacked length, most significant first: twelve letters give
    /// 0000000C. Pinning exact bytes, not just a round trip, catches a change that would still read
    /// its own output.
    /// </summary>
    [Theory]
    [InlineData("A", "000000014041" + "0000")]
    [InlineData("aaaaa", "000000056861010061" + "0000")]
    [InlineData("abcabcabcabc", "0000000C1A616263030563" + "0000")]
    [InlineData("", "0000000080" + "0000")]
    public void Packed_bytes_are_always_the_same(string text, string packed) =>
        Assert.Equal(packed, Convert.ToHexString(new LZComp().encode(Encoding.UTF8.GetBytes(text))));

    [Fact]
    public void Anything_packed_comes_back_and_anything_cut_is_refused()
    {
        // The fixed seed gives the same data in each run, so a failure can be repeated.
        var random = new System.Random(5);
        foreach ((int length, int kinds) in new[] { (1, 256), (3, 1), (700, 1), (5000, 256), (20000, 3), (60000, 12) })
        {
            byte[] data = new byte[length];
            for (int i = 0; i < length; i++)
            {
                // Plants repeats far apart: bytes 7000 to 7299 copy 3000 to 3299, and so on each
                // 7000 bytes. The test for 6000 keeps the index from going negative in the first
                // 300 bytes.
                data[i] = i > 6000 && i % 7000 < 300 ? data[i - 4000] : (byte)random.Next(kinds);
            }
            byte[] packed = new LZComp().encode(data);
            Assert.Equal(data, new LZComp().decode(packed));
            // One missing byte at the end must give null, not shortened data.
            Assert.Null(new LZComp().decode(packed[..^1]));
        }
        // Declares a length of 0x7F000000 with three bytes behind it; the answer has to be null.
        Assert.Null(new LZComp().decode([0x7F, 0, 0, 0, 0x80, 0, 0]));
    }

    /// <summary>
    /// The prefix declares 40 unpacked bytes. The result is ignored, so the test fails only if
    /// decode throws.
    /// </summary>
    [Property(MaxTest = 300)]
    public void Foreign_bytes_never_harm_the_unpacker(byte[] bytes) => new LZComp().decode([0, 0, 0, 40, .. bytes]);

    [Fact]
    public void The_cipher_is_the_published_one()
    {
        foreach ((string key, string plain, string cipher) in new[] { ("0000000000000000", "0000000000000000", "4EF997456198DD78"),
            ("FEDCBA9876543210", "0123456789ABCDEF", "0ACEAB0FC6A0A28D") })
        {
            byte[] block = Convert.FromHexString(plain);
            var blowfish = new Blowfish(Convert.FromHexString(key));
            // Both calls work in place, so Decrypt starts from the cipher text just checked. Each
            // gets a new second array, so nothing left in it by one call reaches the other.
            blowfish.Encrypt(block, new byte[8]);
            Assert.Equal(cipher, Convert.ToHexString(block));
            blowfish.Decrypt(block, new byte[8]);
            Assert.Equal(plain, Convert.ToHexString(block));
        }
    }

    /// <summary>
    /// The name has eight UTF-8 bytes of room. あ would need bytes 8 to 10, so it is left out whole
    /// and a zero fills the place.
    /// </summary>
    [Theory]
    [InlineData("popupcfg9", "popupcfg")]
    [InlineData("popupcfg", "popupcfg")]
    [InlineData("abcdefgあ", "abcdefg")]
    public void A_record_holds_its_key_name_and_a_change_makes_it_unreadable(string name, string stored)
    {
        byte[] data = new byte[16];
        string text = Scramble.encode(data, name);
        byte[] record = Convert.FromBase64String(text);
        Assert.Equal(36 + 24, record.Length);
        Assert.Equal(stored, Encoding.UTF8.GetString(record, 12, 8).TrimEnd('\0'));
        Assert.Equal(data, Scramble.decode(text));
        // A single flipped bit, or a record cut to 40 of its 60 bytes, has to decode to null.
        record[30] ^= 1;
        Assert.Null(Scramble.decode(Convert.ToBase64String(record)));
        Assert.Null(Scramble.decode(Convert.ToBase64String(record[..40])));
    }

    [Fact]
    public void The_stream_is_filled_up_to_whole_numbers_and_keeps_an_older_end()
    {
        Assert.Null(new RecordStore().openInputStream());
        Write([1, 2, 3, 4, 5]);
        // Bytes are stored as integers under "0", "1" and so on, lowest byte first: 1, 2, 3, 4
        // become 0x04030201, and the lone 5 is filled up with three zeros.
        Assert.Equal((0x04030201, 5), (StoredSettings.GetInt("0"), StoredSettings.GetInt("1")));
        Assert.Equal([1, 2, 3, 4, 5, 0, 0, 0], Read());
        Write([9, 9, 9, 9]);
        // Four bytes replace only the integer under "0"; the older one under "1" stays and is read
        // again.
        Assert.Equal([9, 9, 9, 9, 5, 0, 0, 0], Read());

        static void Write(byte[] bytes)
        {
            var store = new RecordStore();
            using (BinaryWriter writer = store.openOutputStream())
            {
                writer.Write(bytes);
            }
            store.closeRecordStore();
        }

        // ReadBytes returns fewer than 100 at the end of the stream, so the array's length shows
        // how much was stored.
        static byte[] Read() => new RecordStore().openInputStream()!.ReadBytes(100);
    }

    [Fact]
    public void Each_character_has_its_own_camera()
    {
        float distance = 3, angle = 4;
        var camera = new CameraControlData { m_portraitDistance = 1, m_landscapeRotX = 2 };
        RecordStore.saveCameraConfig(7, camera, distance, angle);
        RecordStore.saveCameraConfig(0, camera, 99, 99);
        var other = new CameraControlData { m_portraitDistance = 50 };
        (distance, angle) = (60, 70);
        // Nothing was saved for 8, yet the call succeeds and leaves the caller's 50, 60 and 70
        // alone. The 99s saved for 0 must not show up here or under 7.
        Assert.True(RecordStore.loadCameraConfig(8, other, ref distance, ref angle));
        Assert.Equal((50, 60, 70), (other.m_portraitDistance, distance, angle));
        Assert.True(RecordStore.loadCameraConfig(7, other, ref distance, ref angle));
        Assert.Equal((1, 2, 3, 4), (other.m_portraitDistance, other.m_landscapeRotX, distance, angle));
    }

    [Fact]
    public void Small_records_come_back_and_missing_ones_have_plain_answers()
    {
        Assert.Null(RecordStore.loadPopupInfo());
        Assert.Equal((0, ""), (RecordStore.loadUserPolicyInfo()!.m_version, RecordStore.loadStampPopupInfo()));
        Assert.Null(RecordStore.loadIntBuffer("shortcut"));
        RecordStore.savePopupInfo("日付", "2", "3");
        string popup = StoredSettings.GetText("popup_config");
        RecordStore.savePopupInfo("日付", "2", "3");
        // Saving equal values twice must give identical text, so the encoding may hold nothing
        // random or time-dependent.
        Assert.Equal(popup, StoredSettings.GetText("popup_config"));
        RecordStore.saveUserPolicyInfo(new() { m_version = 5, m_messageJa = "規約" });
        Assert.True(RecordStore.saveCharacterListData("list", "{\"a\":1}", "whatever"));
        // Elements of an integer buffer lie under name, underscore and index, so this one entry is
        // a buffer of length one.
        StoredSettings.SetInt("shortcut_0", 8);
        Assert.Equal(["日付", "2", "3"], RecordStore.loadPopupInfo()!);
        Assert.Equal("規約", RecordStore.loadUserPolicyInfo()!.m_messageJa);
        Assert.Equal("{\"a\":1}", RecordStore.loadCharacterListData("list"));
        Assert.Equal([8], RecordStore.loadIntBuffer("shortcut")!);
        Assert.True(RecordStore.deleteCharacterListData("list"));
        Assert.False(RecordStore.deleteCharacterListData("list"));
        // Text that cannot be decoded counts as a missing record and raises no exception.
        StoredSettings.SetText("popup_config", "no Base64!");
        Assert.Null(RecordStore.loadPopupInfo());
    }
}
