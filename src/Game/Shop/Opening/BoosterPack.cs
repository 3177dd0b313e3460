/*
 * Holds together the mount, the pack model hung on it, the cards and the camera, and gives the
 * effector access to them. After construction SetCanvas has to put the camera on the canvas, and
 * SetHomeLayout names the place where dealt faces end up. SetCard then fills the same card objects
 * anew for every pack, and the queries about a card read what it put there. Effects are hung on
 * the faces with a common place and scale.
 */
using System.Numerics;
using Quorvel.Engine.World;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Shop;

/// <summary>The pack on its mount, with its five cards and the camera that watches them.</summary>
public sealed partial class BoosterPack : BoosterModel
{
    public const int CARDS = BoosterFigures.CardsPerPack;
    public const string BASE_PATH = "booster/Prefabs/";

    private const float EffectScale = 0.25f;

    private readonly BoosterCard[] cardList;
    private readonly ObjectWrapper cameraMain;
    private ObjectWrapper? layoutHome;
    /// <summary>
    /// Null until SetPackageID is called, in which case ChangeTexture leaves the pack as it is.
    /// </summary>
    private string? idPackage;

    public BoosterPack(string path) : base(BASE_PATH + "Bst_Mnt_00001000")
    {
        // The model goes on before CollectParts, so its animated parts play along with the mount.
        // The cards are added afterwards and so stay out of that list; the steps play them one by
        // one.
        Need<ObjectWrapper>("mtp_0002").AddChild(new(path));
        CollectParts();
        cameraMain = new("booster/prefabs/Bst_Camera_00001000");
        cardList = [.. Enumerable.Range(0, CARDS).Select(static slot => new BoosterCard(slot))];
        Array.ForEach(cardList, AddChild);
        Stop();
    }

    public BoosterCard this[int index] => cardList[index];

    public ObjectWrapper GetCamera() => cameraMain;

    /// <summary>Without the stage, and the pack on it, the cards are drawn on the night's colour.</summary>
    public void ShowStage(bool show) => cameraMain.Need<ObjectWrapper>("Main Camera").obj.Get<WorldCamera>()!.Sees = show ? ["Cutin"] : [];

    public void SetPackageID(string id) => idPackage = id;

    public void SetCanvas(ObjectWrapper cnvs) => cnvs.AddChild(cameraMain);

    public void SetHomeLayout(ObjectWrapper layout) => layoutHome = layout;

    public void SetClickListener(View.OnClick onItemClick, View.OnClick onItemLongClick)
    {
        foreach (var card in cardList)
        {
            card.Face.SetOnClickListener(onItemClick);
            card.Face.SetOnLongClickListener(onItemLongClick);
        }
    }

    public void SetCard(IReadOnlyList<BuyCard> lst)
    {
        foreach (var (slot, card) in cardList.Index())
        {
            // Needs an entry for every slot, or the index fails; Initialize sees to that by
            // dropping packs that are not whole.
            card.SetCard(lst[slot]);
        }
    }

    /// <summary>
    /// Reads the card from the face, so this, GetRare and IsSummon answer for the pack last given
    /// to SetCard.
    /// </summary>
    public Card GetCard(int index) => cardList[index].Face.GetCard();

    public int GetRare(int index) => GetCard(index).GetRare();

    public bool IsSummon(int index) => GetCard(index).IsSummon();

    /// <summary>What the card's skill does once it is fully evolved.</summary>
    public string GetSkillText(int index) =>
        new Card(GetCard(index).GetId(), Card.MAX_EVOLVE_LV).GetSkill()?.GetDesc() is { Length: > 0 } text ? text : "スキルなし";

    /// <summary>Only the mount itself calls back.</summary>
    public override void Play(string stateName, OnAnimationComplete? callback = null)
    {
        // The callback goes to the mount only, and the parts play without one. That keeps it at
        // one completion however many parts have the state, which the counts returned by the steps
        // rely on.
        PlayOwn(stateName, callback);
        base.Play(stateName);
    }

    public override void Stop()
    {
        StopOwn();
        base.Stop();
    }

    public void HideCards() => Array.ForEach(cardList, static card => card.PutAway());

    /// <summary>Turns the pack into its golden form, if it has one.</summary>
    public void ChangeTexture()
    {
        if (idPackage is not (null or "" or "00000000"))
        {
            // Package "00000012" gets the texture Bst_Pack_00000012_0002.
            Need<Model>("Pack_0010_mesh").SetTextureResource($"booster/Textures/Bst_Pack_{idPackage}_0002");
        }
    }

    /// <summary>Hangs an effect on a card's face.</summary>
    public void SetCardEffect(int index, BoosterEffect efct)
    {
        // Takes the effect away from any face it hung on before. Place and scale are then set
        // anew, which also undoes the double size from PlayCardEffect2.
        efct.SetParent(cardList[index].Face.GetTransform(), false);
        Centre(efct);
        efct.SetActive(true);
    }

    public void PlayCardEffect(int index, BoosterEffect efct, OnAnimationComplete? callback = null)
    {
        SetCardEffect(index, efct);
        efct.Show(callback);
    }

    /// <summary>The same at twice the size.</summary>
    public void PlayCardEffect2(int index, BoosterEffect efct, OnAnimationComplete? callback = null)
    {
        PlayCardEffect(index, efct, callback);
        // Has to follow PlayCardEffect, which sets the scale to 0.25 while centring; here it
        // becomes 0.5.
        efct.SetScale(2 * EffectScale);
    }

    /// <summary>
    /// Changes neither parent nor active state, so the effect must have been hung on its face
    /// beforehand, for instance by SetCardEffect.
    /// </summary>
    public static void PlayCardEffectLoop(BoosterEffect efct, OnAnimationComplete? callback = null)
    {
        Centre(efct);
        efct.Play("Loop", callback);
    }

    private static void Centre(BoosterEffect efct)
    {
        efct.SetPosition(Vector3.Zero);
        efct.SetScale(EffectScale);
    }
}
