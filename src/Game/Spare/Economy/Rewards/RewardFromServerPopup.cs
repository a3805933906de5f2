namespace Ferrowind;

public sealed partial class RewardFromServerPopup
{
    const int None = -1;

    /// -1 for what isn't given.
    public void OpenRewardFromServerPopup(string title, string subTitle, int cash, int gold, int diamond)
    {
        (titleText.Value, subTitleText.Value) = (title, subTitle);
        int[] given = [cash, gold, diamond];
        for (int i = 0; i < amounts.Length; i++)
        {
            amounts[i].Transform.Parent!.Object.Active = given[i] != None;
            amounts[i].Value = $"{given[i]}";
        }
        Object.Active = true;
        Wallet.Pay(new(Math.Max(0, cash), Math.Max(0, gold), Math.Max(0, diamond)));
    }
}
