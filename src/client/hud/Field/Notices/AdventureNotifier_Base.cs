namespace yxMobile;

/// <summary>One pop-up of the adventure notifier: a sign, what has happened, to what, and what it brought.</summary>
public sealed class AdventureNotifier_Base(Flow lines, NameLabel message) : Behaviour
{
    private const int PictureSize = 32;

    /// <summary>An empty message takes no room.</summary>
    public void SetMessage(string text)
    {
        message.Text = text;
        message.Label.SetShown(text.Length > 0);
    }

    public void ShowReward(QuestReward reward)
    {
        Flow numbers = lines.Row("Numbers");
        if (reward.Korb > 0)
        {
            Flow money = numbers.Row("Money", Sizes.Hair);
            money.Icon("Coin", "sign_money", Sizes.SmallCoin);
            money.Text("Amount", $"{reward.Korb:#,0}");
        }
        if (reward.Exp > 0)
        {
            numbers.Text("Exp", Texts.QUEST_REWARD_EXP.Replace("<AMOUNT>", $"{reward.Exp:#,0}"));
        }
        Flow things = lines.Row("Things");
        foreach ((int icon, int count) in reward.Items)
        {
            Flow thing = things.Row("Thing", Sizes.Hair);
            thing.Icon("Picture", GuiImage.getItemIconSpriteName((int)GuiImageIndex.IMAGE_NO.ITEM_ICON_IMAGE_START + icon - 1), PictureSize);
            thing.Text("Count", $"×{count}");
        }
    }
}
