using Quorvel.Game.Framework;
using Quorvel.Game.Net;

namespace Quorvel.Game.Home;

/// <summary>Asks for a review in the store, and offers the support to a player who would rather not.</summary>
public sealed class ReviewDialog : AlertDialog
{
    private Action? onInquiry;
    private Action? _onEnd;
    private bool isInquiry;
    private bool _isAskingOn;

    public ReviewDialog() : base("booster/ui/UI_GC_00022000_Review")
    {
        SetPositiveButton("はい", static () => InAppPurchaseBridge.RequestReview(Define.APPLE_ID));
        SetNegativeButton("いいえ", OfferInquiry);
        SetOnCloseListener(() => End(!_isAskingOn));
    }

    public void SetOnInquiryClickListener(Action? listener) => onInquiry = listener;

    /// <summary>Hears that both questions are over without an inquiry.</summary>
    public void SetOnEndListener(Action? listener) => _onEnd = listener;

    private void OfferInquiry()
    {
        _isAskingOn = true;
        var offer = DialogController.CreateDialog<AlertDialog>();
        offer.SetTitle("お問い合わせ");
        offer.SetMessage("お問い合わせしますか？");
        offer.SetPositiveButton("はい", () =>
        {
            isInquiry = true;
            onInquiry?.Invoke();
        });
        offer.SetNegativeButton("いいえ", null);
        offer.SetOnCloseListener(() => End(!isInquiry));
        offer.Show();
    }

    private void End(bool isOver)
    {
        if (isOver)
        {
            _onEnd?.Invoke();
        }
    }
}
