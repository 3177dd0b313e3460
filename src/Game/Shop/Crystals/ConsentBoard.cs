namespace Quorvel.Game.Shop;

/// <summary>The last dialog of the age question for a minor: its positive button accepts the band.</summary>
public abstract class ConsentBoard : AgeConfirmBase
{
    protected ConsentBoard(string path) : base(path) => SetOnPositiveClickListener(Complete);
}

/// <summary>For a minor whose guardian has set no password.</summary>
public sealed class NotAdultBoard() : ConsentBoard("shop/ui/UI_SP_00013000_Dialog_Judge_NotAdult");

public sealed class AgeU16ConfirmBoard() : ConsentBoard("shop/ui/UI_SP_00011000_Dialog_Judge_Age16Under");

public sealed class AgeU19ConfirmBoard() : ConsentBoard("shop/ui/UI_SP_00012000_Dialog_Judge_Age19Under");
