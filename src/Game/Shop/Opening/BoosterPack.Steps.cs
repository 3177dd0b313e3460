/*
 * Starts the animation steps of the pack, each on some mix of mount, cards and camera. The
 * effector hands most of them to Await, which goes on once it has counted as many completions as
 * the step returned. The number returned must therefore match the callbacks exactly: too high and
 * the show stands still, too low and it goes on early. Each object played reports once, as the
 * pack's Play passes the callback to its mount alone.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Shop;

// Each step plays on several objects at once, and returns how many completions its callback will get.
public partial class BoosterPack
{
    public int PlayIn(OnAnimationComplete? cb) => PlayOn("0001_In1_Normal", cb, this, cameraMain);

    public int PlayStay(OnAnimationComplete? cb) => PlayOn("0002_Wait1_Normal", cb, this, cameraMain);

    public int PlayCut(OnAnimationComplete? cb) => PlayOn("0003_Cut1_Normal", cb, this, cameraMain);

    public int PlayOpen(OnAnimationComplete? cb)
    {
        Array.ForEach(cardList, static card => card.SetActive(true));
        return PlayOn("0004_Open1_Normal", cb, [this, .. cardList, cameraMain]);
    }

    public int PlayMoveCamera(OnAnimationComplete? cb)
    {
        Array.ForEach(cardList, static card => card.Fan());
        return PlayOn("0004_Open2_Normal", cb, [this, .. cardList, cameraMain]);
    }

    /// <summary>Lets the next five cards rise from the pack that is open already. Nobody waits for that.</summary>
    public void PlayRise()
    {
        foreach (var card in cardList)
        {
            card.SetActive(true);
            card.Fan();
            card.Play("Rise");
        }
    }

    /// <summary>A card that is obtained for the first time comes close; any other flies straight to its place.</summary>
    public int PlayMove(int index, bool first, OnAnimationComplete? cb)
    {
        // Index 2 gives "0005_Move3_03_Normal"; the state for a new card is shared by all slots.
        var state = first ? "0005_Move1_01_Normal" : $"0005_Move3_{index + 1:00}_Normal";
        var card = cardList[index];
        card.CarryFace();
        card.SetAnimationSpeed(first ? 2 : 1);
        card.Play(state, cb);
        PlayAtSpeed(this, first ? 2 : 1);
        PlayAtSpeed(cameraMain, first ? 2 : 3);
        // Card, mount and camera, each of which calls back once.
        return 3;

        void PlayAtSpeed(ObjectWrapper part, float speed)
        {
            part.SetAnimationSpeed(speed);
            part.Play(state, done =>
            {
                // Restored before the callback, which may start the next step on this same part.
                // The card keeps its speed until PlayPutNew or PlayOnEachCard sets it to 1.
                part.SetAnimationSpeed(1);
                cb?.Invoke(done);
            });
        }
    }

    public int PlayPutNew(int index, OnAnimationComplete? cb)
    {
        cardList[index].SetAnimationSpeed(1);
        return PlayOn("0005_Wait1_Impact", cb, cardList[index]);
    }

    public int PlayPut(int index, OnAnimationComplete? cb)
    {
        var state = $"0005_Move2_{index + 1:00}_Normal";
        var card = cardList[index];
        card.CarryFace();
        card.Play(state, done =>
        {
            // The face goes over to the home layout before the caller hears of the end, so the
            // next step already finds it there.
            card.Face.SetParent(layoutHome?.GetTransform(), true);
            cb?.Invoke(done);
        });
        return 1 + PlayOn(state, cb, this, cameraMain);
    }

    public int PlayLayout(OnAnimationComplete? cb) => PlayOnEachCard("0006_Layout1", cb);

    public int PlayClose(OnAnimationComplete? cb) => PlayOnEachCard("0007_Close", cb);

    public int PlayReturn(OnAnimationComplete? cb) => PlayOn("0010_Return_Normal", cb, this, cameraMain);

    /// <summary>
    /// Returns no count, so it cannot be given to Await.
    /// </summary>
    public void ShakeCamera(OnAnimationComplete? cb) => cameraMain.Play("0005_Move1_01_Rare", cb);

    private static int PlayOn(string state, OnAnimationComplete? cb, params ReadOnlySpan<ObjectWrapper> parts)
    {
        foreach (var part in parts)
        {
            part.Play(state, cb);
        }

        return parts.Length;
    }

    private int PlayOnEachCard(string step, OnAnimationComplete? cb)
    {
        foreach (var (slot, card) in cardList.Index())
        {
            card.CarryFace();
            // The five move in time with each other, whatever speed their dealing left them.
            card.SetAnimationSpeed(1);
            card.Play($"{step}_{slot + 1:00}_Normal", cb);
        }

        // One completion per card and one from the mount; the camera takes no part. For
        // "0007_Close", slot 2 plays "0007_Close_03_Normal" and the mount "0007_Close_Normal".
        return CARDS + PlayOn($"{step}_Normal", cb, this);
    }
}
