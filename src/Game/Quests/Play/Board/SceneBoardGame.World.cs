/*
 * Builds the squares from the rules' map, walks the piece over them and moves the camera and the
 * board under the player's fingers. CreateWorld must run first, then MakeMap once the data is
 * loaded, as most of the rest needs map and blocks. A walk advances pos and _lastPos by one
 * square, queues a hop and continues from its landing. SettlePlayer then ties the piece, the
 * camera and the distance text to the new square.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Quests.Rules;
using Square = Quorvel.Game.Quests.Rules.QuestManager.Vector2Int;

namespace Quorvel.Game.Quests.Play;

// The squares, the piece and the camera.
public partial class SceneBoardGame
{
    private const float SquareHeight = 0.45f;
    private const float CameraHeight = 1.5f;

    /// <summary>
    /// Filled by MakeMap; looking up CurrentSquare before that throws.
    /// </summary>
    private readonly Dictionary<Square, Block> blocks = [];

    private QuestManager.QuestMap map = null!;
    private BoardCamera boardCamera = null!;
    private ObjectWrapper world = null!;
    private BoardPlayer player = null!;

    // Where the piece is shown and where it came from; the rules are ahead of both while it walks.
    private Square pos;
    /// <summary>
    /// The next square depends on where the piece came from, so GetNext and StepsToBoss take both;
    /// the two fields have to change together.
    /// </summary>
    private Square _lastPos;

    /// <summary>
    /// The ground point of the latest drag event, not just of the first.
    /// </summary>
    private Vector3 dragStartPoint;
    /// <summary>
    /// Refreshed by FollowFingers on a frame update; true while effects are waiting in the queue.
    /// </summary>
    private bool disableInput;
    private bool isGesture;

    private Block CurrentSquare => blocks[pos];

    /// <summary>
    /// The kind of the square where the piece is shown, which during a walk is not yet where the
    /// rules have it.
    /// </summary>
    private int GetCurrentBlock() => map.GetBlock(pos).id;

    /// <summary>The kind of pin, and of caption, that belongs to a kind of square; 0 for none.</summary>
    private static int ItemTypeOf(int blockType) => blockType switch
    {
        BoardData.TYPE_NORMAL => BoardItem.TYPE_GOLD,
        BoardData.TYPE_BOSS => BoardItem.TYPE_BOSS,
        BoardData.TYPE_MONSTER => BoardItem.TYPE_MONSTER,
        BoardData.TYPE_BOX => BoardItem.TYPE_BOX,
        BoardData.TYPE_RAID => BoardItem.TYPE_RAID,
        BoardData.TYPE_HEAL => BoardItem.TYPE_HEAL,
        BoardData.TYPE_FORT => BoardItem.TYPE_FORT,
        BoardData.TYPE_GOLD_BOX => BoardItem.TYPE_GOLD_BOX,
        >= BoardData.TYPE_RLT1 => BoardItem.TYPE_ITEM,
        _ => 0,
    };

    /// <summary>What a square brings, as the kind of its pin and how much.</summary>
    private (int Type, int Count) PrizeOf(int blockType) => ItemTypeOf(blockType) switch
    {
        BoardItem.TYPE_GOLD => (BoardItem.TYPE_GOLD, questData.boardParams.gold),
        BoardItem.TYPE_HEAL => (BoardItem.TYPE_HEAL, questData.boardParams.heal),
        var type => (type, 1),
    };

    private void CreateWorld()
    {
        boardCamera = Need<BoardCamera>("Camera");
        world = Need<ObjectWrapper>("Board");
        world.SetOnDragListener(onDragBoard);
        player = new();
        // Hidden until MakeMap knows its square.
        player.SetActive(false);
        world.AddChild(player);
    }

    private void MakeMap()
    {
        map = QuestManager.GetMap();
        var balloons = Need<View>("Balloons");
        foreach (var square in map.Squares)
        {
            var block = blocks[square] = MakeBlock(map.GetBlock(square), balloons);
            block.SetName($"Square {square.x} {square.y}");
            // Centres the columns and turns the rows round, as y counts against z. On a map 8 wide
            // and 6 high, square (0, 0) lies at x -3, z 5, and square (0, 5) at z 0.
            block.SetPosition(square.x - (map.width / 2) + 1, -SquareHeight, map.height - 1 - square.y);
            world.AddChild(block);
        }

        (pos, _lastPos) = (QuestManager.GetPos(), QuestManager.GetPrevPos());
        player.SetActive(true);
        SettlePlayer(tween: false);
    }

    private Block MakeBlock(QuestManager.BlockInfo blkInfo, View balloons)
    {
        var block = new Block("board/" + BoardData.GetBlockImagePath(blkInfo.id));
        // Ordinary kinds lie below TYPE_RLT1 and give a negative index, for which
        // ElementAtOrDefault returns null. TYPE_RLT1 itself takes the first entry.
        var wheel = questData.boardParams.rltParams.ElementAtOrDefault(blkInfo.id - BoardData.TYPE_RLT1)?.rltData;
        var icon = MasterRow.NameOrNull(wheel?.icon ?? "") is { } name ? "icon/" + name : null;
        // A square already taken gets no pin, so a resumed quest does not offer it again.
        if (!blkInfo.isGet && BoardItem.MakeItem(ItemTypeOf(blkInfo.id), icon) is { } item)
        {
            block.SetItem(item);
        }

        // The state is asked at the time of the press, not now, so balloons open only while the
        // board is in play.
        block.SetBalloon(blkInfo.id, balloons, () => currState.isBlockClick());
        return block;
    }

    private void CloseBalloons()
    {
        foreach (var block in blocks.Values)
        {
            block.HideBalloon();
        }
    }

    /// <summary>Retraces the way that the rules have walked, a hop for each square.</summary>
    private void MoveNextPlayer(int step, Action callback)
    {
        // Ends the recursion when the steps are used up or the way has no next square. With step 3
        // the hops run with 3, 2 and 1, the last marked isLast, and the call with 0 runs the
        // callback.
        if (step <= 0 || map.GetNext(pos, _lastPos) is not { } next)
        {
            callback();
            return;
        }

        (_lastPos, pos) = (pos, next);
        // The squares lie SquareHeight below zero; Y is set to 0 so that the hop ends on top. The
        // next hop is queued only from the landing of this one.
        effector.MovePlayer(CurrentSquare.GetPosition() with { Y = 0 }, isLast: step == 1, () => MoveNextPlayer(step - 1, callback));
    }

    /// <summary>Stands the piece on its square and has the camera and the header follow.</summary>
    private void SettlePlayer(bool tween)
    {
        // Position zero is relative to the mount, so the piece stands wherever its square lies,
        // even on a dragged board.
        player.SetParent(CurrentSquare.GetPlayerMount(), worldPositionStays: false);
        player.SetPosition(Vector3.Zero);
        SetCameraPosition(CurrentSquare.GetPosition(), tween);
        // Zero or fewer steps clear the text; 5 steps give "ボスまで あと 5マス".
        Write("TxtDistance", map.StepsToBoss(pos, _lastPos) is > 0 and var steps ? $"ボスまで あと {steps}マス" : "");
    }

    private void SetCameraPosition(Vector3 target, bool tween)
    {
        // A camera move lasts 0.5 s but a hop only 0.08 s, so during a walk the previous move is
        // still running and would pull against the new one.
        Tweens.Cancel(boardCamera);
        if (tween)
        {
            Tweens.Move(boardCamera, target with { Y = CameraHeight }, 0.5f).Ease(Easing.OutQuart);
        }
        else
        {
            boardCamera.SetPosition(target with { Y = CameraHeight });
        }
    }

    private void FollowFingers()
    {
        disableInput = effector.IsPlayEffect();
        // Only exactly two fingers steer the camera, and onDragBoard stands still meanwhile, so
        // the same touch does not move both.
        isGesture = !disableInput && Controls.Touches.Count == 2 && !DialogController.IsShow();
        if (isGesture)
        {
            boardCamera.Follow(Controls.Touches[0], Controls.Touches[1]);
        }
    }

    /// <summary>The board follows a finger and springs back when it is let go.</summary>
    private void onDragBoard(ObjectWrapper obj, ObjectWrapper.DragEvent ev)
    {
        var point = boardCamera.ToGround(ev.rawPoint);
        switch (ev.action)
        {
            case _DragEvent.ACTION_DRAG_START:
                // Stops a spring-back still under way, which would work against the finger.
                Tweens.Cancel(world);
                CloseBalloons();
                break;
            case _DragEvent.ACTION_DRAG when !disableInput && !isGesture:
                world.SetPosition(world.GetPosition() + point - dragStartPoint);
                break;
            case _DragEvent.ACTION_DRAG_END:
                Tweens.Move(world, Vector3.Zero, 0.5f).Ease(Easing.OutQuart);
                break;
        }

        // Updated even when dragging is blocked, so the board does not jump when it is allowed
        // again. A finger going from ground x 2.0 to 2.5 shifts the board by 0.5.
        dragStartPoint = point;
    }
}
