namespace yxMobile;

/// <summary>The page of one box.</summary>
public sealed partial class Gacha2Detail : Behaviour
{
    public void FinishAttentionConfirm() => NotBuilt.Yet();

    public void SetGachaLeft(int gachaNum, int prizeNum) => NotBuilt.Yet();
}
