using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>Everything about one card, with the ways to grow it and its lock.</summary>
public sealed partial class CardDetailBoard : CommonDialog
{
    private const string Textures = "deck/ui/DeckEdit_Common/Textures/";
    private const float ButtonPitch = 236;

    private readonly ButtonView btnSynthesis;
    private readonly ButtonView btnEvolve;
    private readonly ButtonView btnDisenchant;
    private readonly ButtonView btnLock;
    private readonly ButtonView btnUnlock;
    private readonly StagePanel[] _stages;
    private Action? onSynthesis;
    private Action? onEvolve;
    private Action? onDisenchant;
    private Card? cardData;
    private bool showLock = true;

    public CardDetailBoard() : base("deck/ui/DeckEdit_Common/UI_DE_10006010_CardProfile_Frame")
    {
        btnSynthesis = Need<ButtonView>("Btn_Synthesis");
        btnEvolve = Need<ButtonView>("Btn_Awake");
        btnDisenchant = Need<ButtonView>("Btn_Liquify");
        btnLock = Need<PositiveButton>("Btn_Lock");
        btnUnlock = Need<NegativeButton>("Btn_UnLock");
        _stages = [Need<StagePanel>("Skill00"), Need<StagePanel>("Skill01"), Need<StagePanel>("Skill02")];
        btnLock.SetOnClickListener(_ => Lock(false));
        btnUnlock.SetOnClickListener(_ => Lock(true));
    }

    /// <summary>The card may be a pack's or a list's copy; the lock lies on the one in the collection.</summary>
    private UserCardData? Owned => UserCardData.Get(cardData!.GetId());

    /// <summary>Shows a card just to look at.</summary>
    public static void ShowDetail(Card card) => ShowDetail(card, false, null, null, null, false, true, null);

    /// <summary>The same with its lock and the ways to grow the card; the callback runs when the board has closed.</summary>
    public static void ShowDetail(
        Card card, bool showLock, Action? synthesis, Action? evolve, Action? disenchant, bool isLock, bool showFooter, Action? callback)
    {
        if (card.cardData.id == 0)
        {
            callback?.Invoke();
            return;
        }

        var board = DialogController.CreateDialog<CardDetailBoard>();
        board.ShowLockButton(showLock);
        board.SetOnCloseListener(callback);
        if (showFooter)
        {
            board.SetCallbacks(synthesis, evolve, disenchant);
        }

        board.Show(card, isLock);
    }

    public void Show(Card card, bool isLock)
    {
        cardData = card;
        card.evoLv = Math.Min(card.evoLv, card.GetMaxEvoLevel());
        Show();
        ShowNames(card);
        ShowHoldings(card);
        ShowStages(card);
        ShowFooterButtons(card);
        ShowLockButton(showLock && Owned is not null);
        SetLockMode(isLock || Owned is { isLock: true });
        ShowArt(card);
    }

    public void ShowLockButton(bool mode)
    {
        showLock = mode;
        btnLock.SetVisible(mode);
        btnUnlock.SetVisible(mode);
    }

    /// <summary>For a card that is only a sample: how many there are and their chance are left out.</summary>
    public void SetSampleDetailMode() => Need<View>("CardSheets_Chance").SetActive(false);

    public void SetLockMode(bool mode)
    {
        if (showLock)
        {
            btnLock.SetVisible(mode);
            btnUnlock.SetVisible(!mode);
            btnDisenchant.SetEnabled(!mode);
        }
    }

    /// <summary>The actions of the footer, before the board is shown; a button without one is not offered.</summary>
    public void SetCallbacks(Action? synth, Action? evo, Action? disch)
    {
        onSynthesis = synth;
        onEvolve = evo;
        onDisenchant = disch;
    }

    /// <summary>Turns the panel of an evolution level over to what it costs; the player can turn it back.</summary>
    public void SetEvoloveItems(int ev) => _stages[ev].ShowCost(cardData!.cardData, ev);

    private static string BackgroundOf(Card card)
    {
        var kind = (card.IsSpell() || card.IsSummon()) && card.GetRace() == 0 ? 3 : 1;
        var name = card.cardData.GetBackground(card.evoLv);
        return Textures + "Textures_CardDetailBG/" + (name.Length > 0 ? name : $"UI_CardDetailBG_xx{kind:D2}{card.GetRace():D4}");
    }

    private static bool HasAbility(Card stage) => stage.GetSkill() is not null || stage.GetSpell() is not null;

    private void Lock(bool mode)
    {
        Owned?.Lock(mode);
        UserCardData.FlushLock(static () => { });
        SetLockMode(mode);
        PointerDispatcher.NoteChange();
    }

    private void ShowNames(Card card)
    {
        Write("Text_CardName", card.GetName());
        Write("Text_Atb", card.GetTypeRaceString());
        Write("Text_Flavor", card.GetFlavorText());
        Need<View>("Text_CV").SetActive(card.GetVoiceActor().Length > 0);
        Write("Text_CVValue", card.GetVoiceActor());
        ShowPicture("Img_Reality", card.IsSummon() ? null : CardRarity.IconOf(card.GetRare()));
        var hand = card.GetPokerHandLv();
        ShowPicture("Img_Hand", card.IsSummon() ? $"{Textures}UI_DE_10006{100 + (10 * hand)}_Hand{hand:D2}" : null);
    }

    private void ShowHoldings(Card card)
    {
        if (card.count < 1)
        {
            SetSampleDetailMode();
            return;
        }

        Write("Text_CardSheetsValue", card.count.ToString());
        var chance = Need<TextView>(card.isChanceMax ? "Text_ChanceMaxValue" : "Text_ChanceValue");
        chance.SetText(card.GetLuck().ToString());
        chance.SetActive(true);
    }

    /// <summary>
    /// The spells of the fours and nines show as they begin and as they end, all other cards their two evolutions.
    /// What such a card can do from the start comes before those; without it the board is one panel shorter.
    /// </summary>
    private void ShowStages(Card card)
    {
        var isMagic = card.GetNumber() is 4 or 9;
        int[] levels = isMagic ? [0, Math.Max(card.GetMaxEvoLevel(), 1)] : HasAbility(new(card.GetId(), 0)) ? [0, 1, 2] : [1, 2];
        var (top, pitch) = (_stages[0].GetPosY(), _stages[0].GetPosY() - _stages[1].GetPosY());
        Array.ForEach(_stages, static panel => panel.SetActive(false));
        foreach (var (place, level) in levels.Index())
        {
            _stages[level].SetActive(true);
            _stages[level].SetPosY(top - (place * pitch));
            _stages[level].Show(card, level);
        }

        SetHeight(GetHeight() - ((_stages.Length - levels.Length) * pitch));
    }

    private void ShowArt(Card card)
    {
        ShowPicture("Img_BG", BackgroundOf(card));
        var isIllustrated = card.IsSpell() || card.IsSummon();
        ShowPicture("Img_Spell", card.IsSpell() ? "card/illust/" + card.GetImgPath() : null);
        ShowPicture("Img_Summon", card.IsSummon() ? "card/illust/" + card.GetImgPath() : null);
        ShowPicture("Img_Character", isIllustrated ? null : "card/unit/" + card.GetImgPath());
        var face = CardView.FlatIn(Need<View>("mtp"));
        face.SetCard(card);
        face.FitHeight();
        face.PlayVoice(CardData.VOICE_APPEAR);
    }

    private void ShowPicture(string name, string? path)
    {
        var image = Need<ImageView>(name);
        image.SetActive(path is not null);
        image.SetImageSource(path);
    }

    private void ShowFooterButtons(Card card)
    {
        List<ButtonView> row = [btnNegative!];
        Offer(btnDisenchant, onDisenchant, true);
        Offer(btnSynthesis, onSynthesis, card.GetSynthesisCount() > 0);
        Offer(btnEvolve, onEvolve, card.CanEvolve());
        for (var i = 0; i < row.Count; i++)
        {
            row[i].SetPosX((i - ((row.Count - 1) / 2f)) * ButtonPitch);
        }

        void Offer(ButtonView button, Action? action, bool isPossible)
        {
            button.SetVisible(action is not null);
            if (action is not null)
            {
                button.SetEnabled(isPossible);
                button.SetOnClickListener(_ => Close(action));
                row.Add(button);
            }
        }
    }
}
