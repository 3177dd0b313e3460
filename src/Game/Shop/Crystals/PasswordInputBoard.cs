using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Shop;

/// <summary>Asks for the password that a guardian has set. There is one try.</summary>
public sealed class PasswordInputBoard : AgeConfirmBase
{
    // Until the options are there, the positive button only closes the dialog, which cancels.
    public PasswordInputBoard() : base("shop/ui/UI_SP_00010000_Dialog_Judge_PasswordInput") =>
        UserOptionData.Load(WhileOpen(() => SetOnPositiveClickListener(Test)));

    public int creditLimit { get; set; }

    private void Test()
    {
        if (!StopperPassword.Matches(Need<EditText>("InputField").GetText()))
        {
            Refuse("認証", "パスワードが違います。");
        }
        else if (creditLimit == ApiRequest.CREDIT_LIMIT_10000)
        {
            HandOn<AgeU19ConfirmBoard>();
        }
        else
        {
            HandOn<AgeU16ConfirmBoard>();
        }
    }
}
