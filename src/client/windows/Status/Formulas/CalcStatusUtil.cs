/*
 * Computes preview values of a character from whole base values and the rates that a PlayerDataSet
 * supplies. The methods keep no state, so a caller may use them in any order. Truncate does the
 * cutting for HP, MP and attack, and Critical holds the formula that the physical and the magic
 * critical share. Attack, magic attack and defence come back in tenths like the stored values, so
 * a caller must not mix them with the other results unscaled.
 */
namespace yxMobile;

/// <summary>
/// Derived values of a character, for previews. The server computes the real ones; these follow its order of operations and its rounding.
/// Arguments named "param" are whole base values: the stored value divided by 10.
/// </summary>
public static partial class CalcStatusUtil
{
    /// <summary>Base values and attack are stored in tenths.</summary>
    private const int Tenths = 10;

    private const int Percent = 100;

    public static int calcMAXHP(PlayerDataSet plyData, int paramVIT)
    {
        int level = plyData.GetParamCalcLevelHp();
        // The sum is formed in int and the fraction arises only in the rate, so it is cut once.
        // VIT 20, level 10 and rate 10 give (200 + 10) * 10 * 0.1 = 210.
        return Truncate((float)(paramVIT * level + level) * plyData.GetParamCalcJobHpRate() * 0.1f);
    }

    public static int calcMAXMP(PlayerDataSet plyData, int paramINT, int paramMND) =>
        Truncate((float)((paramMND + paramINT) * 3 + 5) * plyData.GetParamCalcJobMpRate() * 0.1f);

    public static int calcATK(PlayerDataSet plyData, int paramSTR, int editSTR) =>
        calcATK(plyData, plyData.GetParamCalcEquipWeaponATK() / Tenths, paramSTR, editSTR);

    public static int calcATK(PlayerDataSet plyData, double paramCalcEquipWeaponATK, int paramSTR, int editSTR)
    {
        // The lower limit of 1 keeps a rate of zero from dividing by zero and a negative one from
        // turning the sign.
        double strength = (double)paramSTR / Math.Max(plyData.GetParamCalcAdjustStrRate(), 1);
        // The weapon loses its fraction before it is multiplied. Weapon 25.7, strength 40 and rate
        // 1 give 25 * 40 / 10 + 55 = 155, returned as 1550.
        int attack = Truncate(Truncate(paramCalcEquipWeaponATK) * strength / 10 + (paramSTR + 15));

        // Strength beyond the allocated points shows by at least one point.
        if (paramCalcEquipWeaponATK > 0 && attack == plyData.GetParamCalcLevelATK() && plyData.GetPtBaseSTR() + editSTR + plyData.GetPtSTR() < paramSTR)
        {
            attack++;
        }
        return attack * Tenths;
    }

    public static int calcMATK(PlayerDataSet plyData, int paramINT) => plyData.GetMATK() + paramINT * Tenths;

    public static int calcHEAL(PlayerDataSet plyData, int paramMND) => paramMND * 3 / 5;

    public static int calcRESIST(PlayerDataSet plyData, int paramMND) => paramMND / 5;

    public static int calcRST_CRITICAL(PlayerDataSet plyData, int paramSTR) => plyData.GetParamCalcRstCritical() + paramSTR / 3;

    public static int calcAVOID(PlayerDataSet plyData, int paramAGI) => paramAGI * plyData.GetParamCalcAvoidRate() / Percent;

    public static int calcHIT(PlayerDataSet plyData, int paramDEX) => paramDEX;

    public static int calcHIT_CRITICAL(PlayerDataSet plyData, int paramDEX, int diffcri) =>
        Critical(diffcri + plyData.GetParamCalcCriticalHitRate(), paramDEX);

    public static int calcMAGIC_CRITICAL(PlayerDataSet plyData, int paramDEX, int diffMcri) =>
        Critical(diffMcri + plyData.GetParamCalcCriticalMagicRate(), paramDEX);

    public static int calcDEFENCE(PlayerDataSet plyData, int paramVIT, int paramAGI)
    {
        float body = paramVIT * 0.5f + paramAGI;
        float defence = plyData.GetParamCalcLevelDefence() * plyData.GetParamCalcJobDefenceRate() * 0.1f;
        // A negative body stays out of the quotient, whose divisor would reach zero at about -40.
        if (body > 0)
        {
            defence = body / (body * 0.1f + 4) * 10 + defence;
        }
        // The cast binds before the multiplication, so the result is a multiple of ten: 38.33
        // becomes 380, not 383.
        return float.IsPositiveInfinity(defence) ? 0 : (int)defence * Tenths;
    }

    /// <summary>
    /// Integer division makes two points of DEX count as one step: 20 and 21 both give 10 percent
    /// of the rate. Rate 50 with DEX 40 gives 50 * 20 / 100 = 10.
    /// </summary>
    private static int Critical(int rate, int paramDEX) => rate * ((paramDEX - 20) / 2 + 10) / Percent;

    /// <summary>
    /// C# defines no result for casting infinity to int, so that case gets a fixed one.
    /// </summary>
    private static int Truncate(double value) => double.IsPositiveInfinity(value) ? int.MinValue : (int)value;
}
