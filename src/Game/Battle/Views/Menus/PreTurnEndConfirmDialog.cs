namespace Quorvel.Game.Battle.Views;

/// <summary>Asks before a battle starts while a card could still be laid.</summary>
public sealed class PreTurnEndConfirmDialog : TurnEndConfirmDialog
{
    public PreTurnEndConfirmDialog() => SetMessage("キャラ札がまだセットできます。\nこのままバトルを開始しますか？");
}
