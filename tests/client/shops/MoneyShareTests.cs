/*
 * Checks how a slider's place from 0 to 1 becomes a rounded amount, and how an amount becomes a
 * place again.
 */
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class MoneyShareTests
{
    [Theory]
    [InlineData(5, 0.5f, 2)]
    [InlineData(12345, 0.37f, 4000)]
    [InlineData(12345, 1f, 12345)]
    [InlineData(5000, 0.001f, 0)]
    [InlineData(long.MaxValue, 0.5f, 4700000000000000000)]
    public void A_slider_gives_round_amounts_and_all_at_its_end(long most, float place, long amount) => Assert.Equal(amount, MoneyShare.At(place, most));

    /// <summary>
    /// 0 of 0 must give the place 0, where a plain division would give no number.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(4000, 12345, 0.32f)]
    [InlineData(long.MaxValue, long.MaxValue, 1)]
    public void A_typed_amount_has_its_place(long amount, long most, float place) => Assert.Equal(place, MoneyShare.PlaceOf(amount, most));
}
