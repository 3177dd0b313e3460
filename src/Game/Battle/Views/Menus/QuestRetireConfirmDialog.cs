namespace Quorvel.Game.Battle.Views;

/// <summary>Asks before a quest is given up, with all that was gathered in it.</summary>
public sealed class QuestRetireConfirmDialog : RetireConfirmDialog
{
    public const string Warning = "リタイアするとクエストで集めた\nゴールドや宝箱が失われます。\n本当によろしいですか？";

    public QuestRetireConfirmDialog() => SetMessage(Warning);
}
