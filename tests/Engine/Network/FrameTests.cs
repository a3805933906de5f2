/*
 * Pins down the bytes that FrameWriter makes and what FrameReader accepts. Fixed hex strings guard
 * the format shared with other games, round trips show that values survive, and malformed input
 * has to end in a BadFrameException. A change that alters an expected string here breaks the
 * understanding with games that keep the old format.
 */
using Ferrowind.Engine.Network;

namespace Ferrowind.Tests;

public sealed class FrameTests
{
    [Fact]
    public void A_command_is_packed_as_all_games_expect_it()
    {
        var message = MessageTable.Of(typeof(PlayerManagerUnet))[typeof(PlayerManagerUnet).GetMethod(nameof(PlayerManagerUnet.ReceiveKillCount))!];
        var frame = new FrameWriter().Begin(FrameKind.Command).Packed(message.Command!.Value).Write(5).Write(3).End();
        // The head is 0700, the length 7 with its low byte first, then 0500 for the kind. The
        // seven bytes of content are FB with the four of the command number, then 05 and 03.
        Assert.Equal("07000500FB3554 0B920503".Replace(" ", ""), Convert.ToHexString(frame));
    }

    /// <summary>
    /// Up to 240 a number is its own byte. F1 to F8 add one byte: F8FF is 240 + 7 * 256 + 255 =
    /// 2287. F9 adds two, high byte first, counted from 2288; FA and FB are followed by three and
    /// four, low byte first.
    /// </summary>
    [Theory]
    [InlineData(0, "00")]
    [InlineData(240, "F0")]
    [InlineData(241, "F101")]
    [InlineData(2287, "F8FF")]
    [InlineData(2288, "F90000")]
    [InlineData(67823, "F9FFFF")]
    [InlineData(67824, "FAF00801")]
    [InlineData(16777215, "FAFFFFFF")]
    [InlineData(16777216, "FB00000001")]
    [InlineData(-1, "FBFFFFFFFF")]
    public void Whole_numbers_take_no_more_bytes_than_they_need(int number, string bytes)
    {
        var packed = new FrameWriter().Write(number).Written;
        Assert.Equal((bytes, number), (Convert.ToHexString(packed), new FrameReader(packed).Int()));
    }

    [Fact]
    public void Every_kind_of_value_arrives_as_it_was()
    {
        object[] values = [-7, (byte)200, true, 0.5f, new Vector3(1, -2, 9999), Quaternion.Identity, new Colour(1, 0.5f, 0, 1), "Zoë, 火"];
        var writer = new FrameWriter();
        foreach (object value in values) writer.Write(value);
        Assert.Equal(values, new FrameReader(writer.Written).Values([.. values.Select(v => v.GetType())]));
    }

    /// <summary>
    /// F110 is 240 + 16 = 256, one too many for a byte; FC lacks the bytes that should follow it;
    /// C3 needs a continuation byte in UTF-8, which 28 isn't.
    /// </summary>
    [Theory]
    [InlineData(typeof(float), "CAF2497101")]     // left over
    [InlineData(typeof(float), "CAF24971")]       // 1e30 would halt the physics of all
    [InlineData(typeof(float), "0000C07F")]       // no number
    [InlineData(typeof(bool), "02")]
    [InlineData(typeof(byte), "F110")]
    [InlineData(typeof(int), "FC")]
    [InlineData(typeof(string), "0500414243")]    // shorter than it says
    [InlineData(typeof(string), "0200C328")]      // no text
    [InlineData(typeof(Quaternion), "00000000000000000000000000000000")]
    public void What_no_honest_game_sends_is_not_read(Type type, string bytes) =>
        Assert.Throws<BadFrameException>(() => new FrameReader(Convert.FromHexString(bytes)).Values([type]));

    sealed class PlayerManagerUnet : NetworkBehaviour, ILanBehaviour
    {
        /// <summary>
        /// The table needs just the declaration; the body throws so that a call would fail the
        /// test.
        /// </summary>
        [Lan("CmdSendKillCount", Variable = 1)] public void ReceiveKillCount(int killCount) =>
            throw new InvalidOperationException($"Only its name counts, not {killCount}");
    }
}
