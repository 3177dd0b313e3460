using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Shop;

/// <summary>Asks for the player's age band, by which the server limits spending. Minors need a guardian's word.</summary>
public sealed class AgeSelectBoard : AgeConfirmBase
{
    public AgeSelectBoard() : base("shop/ui/UI_SP_00007000_Dialog_Judge_Age")
    {
        Offer("UI_Btn_10012000_Age16Under", ApiRequest.CREDIT_LIMIT_5000);
        Offer("UI_Btn_10012100_Age19Under", ApiRequest.CREDIT_LIMIT_10000);
        Offer("UI_Btn_10012200_Adult", ApiRequest.CREDIT_LIMIT_NONE);

        void Offer(string button, int band) => Need<ButtonView>(button).SetOnClickListener(_ => Answer(() => Choose(band)));
    }

    /// <summary>The band that was chosen.</summary>
    public int creditLimit { get; private set; }

    private void Choose(int band)
    {
        creditLimit = band;
        if (band == ApiRequest.CREDIT_LIMIT_NONE)
        {
            Complete();
        }
        else if (UserOptionData.GetOptions().safety)
        {
            HandOn<PasswordInputBoard>().creditLimit = band;
        }
        else
        {
            HandOn<NotAdultBoard>();
        }
    }
}
