using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Shop;

/// <summary>Asks for the player's age band, by which the server limits spending. Minors need a guardian's word.</summary>
public sealed class AgeSelectBoard : AgeConfirmBase
{
    public AgeSelectBoard() : base("shop/ui/UI_SP_00007000_Dialog_Judge_Age")
    {
        Offer("UI_Btn_10012000_Age16Under", () => ShowDialog(ApiRequest.CREDIT_LIMIT_5000));
        Offer("UI_Btn_10012100_Age19Under", () => ShowDialog(ApiRequest.CREDIT_LIMIT_10000));
        Offer("UI_Btn_10012200_Adult", () => Answer(Complete));

        void Offer(string button, Action choose) => Need<ButtonView>(button).SetOnClickListener(_ => choose());
    }

    /// <summary>The band that was chosen; adults have none.</summary>
    public int creditLimit { get; private set; } = ApiRequest.CREDIT_LIMIT_NONE;

    /// <summary>Goes on with a minor's band.</summary>
    public void ShowDialog(int creditLimit) => Answer(() =>
    {
        this.creditLimit = creditLimit;
        if (UserOptionData.GetOptions().safety)
        {
            HandOn<PasswordInputBoard>().creditLimit = creditLimit;
        }
        else
        {
            HandOn<NotAdultBoard>();
        }
    });
}
