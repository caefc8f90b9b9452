/*
 * Tests the way of a message from object to bytes and back: serialize, compress if long, encipher
 * if asked, frame, receive in pieces, decode. COutgoingDataPreparer fills a COutPacket, whose
 * pieces are copied into a CInPacket, and CIncomingDataPreparer turns that into a message or an
 * error state. Client and server crypt share the same four strings and are used in both
 * directions. The helpers at the end run this way in memory, either from a message or from a
 * hand-made payload, and outgoing and incoming packets take their blocks from one buffer manager.
 */
using System.Text;

namespace ServerData.Tests;

public class FrameTests
{
    /// <summary>
    /// Both ends need the same four values. The length of R3 shows up in the enciphered text, and
    /// changing R4 alone is enough to make a message unreadable.
    /// </summary>
    private const string R1 = "0123456789abcdef0123456789abcdef", R2 = "fedcba9876543210", R3 = "-- the end --", R4 = "a key of 24 characters!!";

    private readonly CBufferManager buffers = new(4);
    private readonly CClientCrypt client = new(R1, R2, R3, R4);
    private readonly CServerCrypt server = new(R1, R2, R3, R4);

    private sealed class BrokenCrypt : ICrypt
    {
        public string GetCrypted(string pStr) => throw new InvalidOperationException("broken");
        public string GetDecrypted(string pStr) => throw new InvalidOperationException("broken");
    }

    [Theory]
    [InlineData(300, 1)]
    [InlineData(409_587, 1)]        // fills its block to the last byte
    [InlineData(409_588, 2)]
    [InlineData(1_000_000, 3)]
    public void A_frame_arrives_whole_whatever_the_pieces(int length, int blocks)
    {
        // The fixed seed gives the same bytes on each run, so a failure can be repeated.
        var payload = new byte[length];
        new Random(1).NextBytes(payload);
        using var sent = new COutPacket(buffers);
        sent.WriteToOutPacket(payload, false, EHitId.ClaimDailyRewardRequest);
        var bytes = sent.Pieces.SelectMany(piece => piece.ToArray()).ToArray();

        // A frame is the payload plus a header of 13 bytes. 409587 + 13 = 409600 fills one block;
        // one byte more needs a second, and 1000013 bytes need three.
        Assert.Equal((blocks, length + 13), (sent.Buffers.Count, bytes.Length));
        // The leading length counts the header as well as the payload.
        Assert.Equal([.. BitConverter.GetBytes(length + 13), 1, 0, 0, 0, 214, 0, 0, 0, 0], bytes[..13]);

        using var arrived = new CInPacket(buffers);
        // Only the four length bytes are asked for at first, since the size of the rest is not
        // known until they are read.
        Assert.Equal(4, arrived.GetSpace().Length);
        // The pieces grow from 1 byte to uneven sizes, so even the length field arrives split.
        // 70001 is not a multiple of 3, so the step never becomes 0 and the loop goes on.
        for (var (position, step) = (0, 1); !arrived.IsInputValid; step = step * 3 % 70_001)
        {
            var space = arrived.GetSpace();
            var count = Math.Min(space.Length, step);
            bytes.AsMemory(position, count).CopyTo(space);
            arrived.Advance(count);
            position += count;
        }

        Assert.Equal((EHitId.ClaimDailyRewardRequest, false, blocks), (arrived.HitId, arrived.IsCompressed, arrived.Buffers.Count));
        Assert.True(arrived.GetPayload().AsSpan().SequenceEqual(payload));
        // A complete frame accepts nothing more, so bytes of a following one cannot run into it.
        Assert.True(arrived.GetSpace().IsEmpty);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Both_ends_understand_each_other(bool doCrypt)
    {
        // Messages are compared by their serialized text, which covers nested data without needing
        // Equals. The token in the response has a letter outside ASCII, so the encoding is tested
        // as well.
        var request = new CEndFightHitRequest(Filled.New<CFightResultInfoTransportData>(), true, 5);
        var response = new CConnectHitResponse(Filled.New<CPlayerTransportData>(), "žeton", 1, 2);

        Assert.Equal(CHitSerializer.Serialize(request), CHitSerializer.Serialize(Send(request, client, server, doCrypt).hit!));
        Assert.Equal(CHitSerializer.Serialize(response), CHitSerializer.Serialize(Send(response, server, client, doCrypt).hit!));
    }

    [Theory]
    [InlineData(4_096, false)]
    [InlineData(4_097, true)]
    public void Only_long_texts_are_compressed(int length, bool isCompressed)
    {
        // Measures the text around an empty string, so that the letters added below bring the
        // whole to exactly the wanted number of bytes. One more than 4096 switches compression on.
        var empty = Encoding.UTF8.GetByteCount(CHitSerializer.Serialize(new CMigrateResponse("")));
        using var packet = new COutPacket(buffers);

        new COutgoingDataPreparer(client).PrepareOutgoingData(new CMigrateResponse(new string('a', length - empty)), packet, pDoCrypt: false);

        Assert.Equal(isCompressed ? 1 : 0, packet.Buffers[0][CPacketBase.DATA_COMPRESSION_INDEX]);
        Assert.Equal(isCompressed, packet.DataToWriteLenght < length);
    }

    /// <summary>
    /// 32 characters are two blocks of 16 and stay 32 bytes; 33 grow to 48. Base64 turns these into
    /// 44 and 64 characters, and the length of R3 is added on top.
    /// </summary>
    [Theory]
    [InlineData(32, 44)]        // full blocks need no padding
    [InlineData(33, 64)]
    public void A_request_is_padded_only_where_it_must_be(int length, int enciphered) =>
        Assert.Equal(enciphered + R3.Length, client.GetCrypted(new string('x', length)).Length);

    [Fact]
    public void A_message_that_cannot_be_enciphered_is_not_sent()
    {
        using var log = new TestLog();
        using var packet = new COutPacket(buffers);

        // The exception must end as an error state, with nothing written to the packet. The secret
        // must not reach the log along with the report.
        var state = new COutgoingDataPreparer(new BrokenCrypt()).PrepareOutgoingData(new CRefreshTokenRequest("secret", null), packet, pDoCrypt: true);

        Assert.Equal((EErrorState.InvalidCrypting, 0), (state, packet.DataToWriteLenght));
        Assert.DoesNotContain("secret", string.Concat(log.Lines), StringComparison.Ordinal);
    }

    [Fact]
    public void Messages_that_make_no_sense_are_told_apart()
    {
        using var log = new TestLog();
        var otherKey = new CClientCrypt(R1, R2, R3, "another key of length 24");
        Assert.Equal(EErrorState.InvalidCrypting, Send(new CBanResponse(), server, otherKey, true).error);
        Assert.Equal(EErrorState.InvalidCrypting, Decode("{}", EHitId.BanResponse, doCrypt: true).error);       // shorter than the mark
        Assert.Equal(EErrorState.BadGameVersion, Decode("{}", EHitId.AdminWatchdogResponse).error);
        // Valid JSON with the wrong type for a member counts as an internal error, not as a
        // crypting one.
        Assert.Equal(EErrorState.InternalHitError, Decode("{\"Error\":[]}", EHitId.EndFightResponse).error);
        // A HitId in the text does no harm, and the message has the id under which its frame was
        // sent.
        Assert.Equal(EHitId.EndFightResponse, Decode("{\"HitId\":92}", EHitId.EndFightResponse).hit!.HitId);
    }

    [Fact]
    public void A_few_bytes_cannot_fill_the_memory()
    {
        // Zeros shrink to almost nothing, so a small payload can claim one byte more than the
        // limit once unpacked. This case throws to the caller and is not reported as an error
        // state.
        var bomb = CZip.Zip(new byte[CSettings.MAX_MESSAGE_LENGTH + 1]);
        Assert.True(bomb.Length < 20_000);
        Assert.Throws<InvalidDataException>(() => Decode(bomb, EHitId.BanResponse, isZipped: true));
    }

    /// <summary>
    /// Preparing must succeed here, so an error in the result comes from decoding.
    /// </summary>
    private SHitWrapper Send(CHitBase message, ICrypt from, ICrypt to, bool doCrypt)
    {
        using var packet = new COutPacket(buffers);
        Assert.Equal(EErrorState.Ok, new COutgoingDataPreparer(from).PrepareOutgoingData(message, packet, doCrypt));
        return Decode(packet, to, doCrypt);
    }

    private SHitWrapper Decode(string text, EHitId hitId, bool doCrypt = false) => Decode(Encoding.UTF8.GetBytes(text), hitId, doCrypt: doCrypt);

    /// <summary>
    /// Writes the payload straight into a frame, past the preparer, which allows texts and flags
    /// that no real message would produce. The client's crypt decodes it.
    /// </summary>
    private SHitWrapper Decode(byte[] payload, EHitId hitId, bool isZipped = false, bool doCrypt = false)
    {
        using var packet = new COutPacket(buffers);
        packet.WriteToOutPacket(payload, isZipped, hitId);
        return Decode(packet, client, doCrypt);
    }

    private SHitWrapper Decode(COutPacket packet, ICrypt crypt, bool doCrypt)
    {
        using var arrived = new CInPacket(buffers);
        var bytes = packet.Pieces.SelectMany(piece => piece.ToArray()).ToArray();
        // Fills the offered space completely each time: first the length, then what it announces.
        // The frame has to be complete, or the slice would run past its end.
        for (var position = 0; !arrived.IsInputValid;)
        {
            var space = arrived.GetSpace();
            bytes.AsMemory(position, space.Length).CopyTo(space);
            arrived.Advance(space.Length);
            position += space.Length;
        }
        return new CIncomingDataPreparer(crypt).DecodeIncomingHit(arrived, doCrypt);
    }
}
