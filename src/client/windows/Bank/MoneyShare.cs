namespace yxMobile;

/// <summary>Turns places on a slider into round amounts of money, and back.</summary>
public static class MoneyShare
{
    /// <summary>From here on a hundredfold would not fit into 64 bits.</summary>
    private const long Huge = long.MaxValue / 100;

    /// <returns>What amounts are rounded to: about a hundredth of the most.</returns>
    public static long StepFor(long most)
    {
        long step = most < 10 ? 1 : 10;
        while (most >= 100 && most / step >= 100)
        {
            step *= 10;
        }

        return step;
    }

    /// <param name="place">0 to 1; its hundredths count.</param>
    public static long At(float place, long most)
    {
        int hundredths = (int)MathF.Round(place * 100);
        long amount = most < Huge ? most * (hundredths + 1) / 100 : most / 100 * (hundredths + 1);
        return place > 0.99f ? most : place < 0.01f ? 0 : amount - amount % StepFor(most);
    }

    /// <returns>How far one press of a key moves the slider: by about one step of money.</returns>
    public static float KeyStepFor(long most)
    {
        long step = StepFor(most);
        return most < 1 || step >= Huge ? 0.01f : step * 100 / most / 100f;
    }

    public static float PlaceOf(long amount, long most) => most < 1 ? 0 : (int)((Int128)amount * 100 / most) / 100f;
}
