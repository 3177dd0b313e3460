/*
 * Builds and wires what the pack opening is played with: the stage, the stand, the pack with its
 * emblems, the effects and the window for new cards. SetBooster has to run before Initialize,
 * because showing the stand and filling the pack use the objects it creates. Inside it the order
 * counts too: the emblems and several effects hang on parts of the pack, and the auras hang on the
 * stand. Later, FillPack calls ExpectFaces for each pack, and ShowLastPackage calls
 * ChangePackageTexture to turn the pack golden.
 */
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Shop;

public partial class SceneBoosterResult
{
    public partial class BoosterEffector(SceneBoosterResult scene)
    {
        private const string BASE_PATH = BoosterPack.BASE_PATH;
        private const string Captions = "captions/";
        private const int BigCharacter = 5000;
        /// <summary>
        /// Added to the aura id for a last pack that follows others: auraId 3 gives
        /// Eff_BstAncient_00000003_Aura at first and Eff_BstAncient_00000103_Aura for that last
        /// one.
        /// </summary>
        private const int LastAuraOffset = 100;

        private readonly ObjectWrapper canvasMain = scene.Need<ObjectWrapper>("/Canvas");
        private readonly ObjectWrapper homeLayout = scene.Need<ObjectWrapper>("HomeLayout");
        private readonly TextView counterPack = scene.Need<TextView>("CounterPack");
        private readonly View _hint = scene.Need<View>("Hint");
        /// <summary>
        /// One instance per card slot, because an effect hangs on one parent at a time while
        /// several cards can lie open together.
        /// </summary>
        private readonly BoosterEffect[] captureSR = ForEachCard(BASE_PATH + "Eff_Bst_00002000_CaptureSR");
        private readonly BoosterEffect[] newIconEffect = ForEachCard(Captions + "Cap_BP_00003100_NEW");
        private readonly BoosterEffect[] skinGetEffect = ForEachCard(Captions + "Cap_BP_00003200_Skin");
        private readonly BoosterEffect[] setEffect = ForEachCard(BASE_PATH + "Eff_BstCard_00003000_Set");
        private readonly BoosterEffect[] rareIcon = ForEachCard(BASE_PATH + "UI_Bst_00003000_Reality");
        private readonly BoosterEffect newEffect = Attach("Eff_BstCard_00004000_New", null);
        private readonly BoosterEffect newEffectH = Attach("Eff_BstCard_00005000_New", null);
        private readonly SkillWindow newWindow = new();

        // Never seen: it holds the first card of the next pack, which flies as soon as its pack is filled.
        private readonly CardView _nextFace = new();
        private readonly PicturesAhead _facesAhead = new() { Halvings = 1 };
        private BoosterStand stand = null!;
        private ObjectWrapper emblemFront = null!, emblemBack = null!;
        private BoosterEffect auraEffect = null!, auraLastEffect = null!;
        private BoosterEffect chanceEffect = null!, chanceBIGEffect = null!, outlineEffect = null!, cutEffect = null!;
        private BoosterEffect guideEffect = null!, arrowEffect = null!, slashEffect = null!, chainEffect = null!, cardEffect = null!;
        /// <summary>
        /// Kept so that ChangePackageTexture can build the same emblems again after destroying the
        /// cut ones.
        /// </summary>
        private int idEmblem;

        /// <summary>
        /// Null until SetBooster has run. The setter of stateShow calls ShowStage on it, so no
        /// state may be set before that.
        /// </summary>
        public BoosterPack packages { get; private set; } = null!;

        /// <summary>Builds the scene of the show.</summary>
        public void SetBooster(int stageId, int standId, int packageId, int emblemId, int auraId, int characterId)
        {
            canvasMain.AddChild(new BoosterBG($"{BASE_PATH}Bst_Stage_{stageId:D8}"));
            canvasMain.AddChild(stand = new($"{BASE_PATH}Bst_AncientRing_{standId:D8}"));
            SetPackage(packageId);
            SetEmblem(emblemId);
            SetEffects(auraId, characterId);
            _nextFace.SetVisible(false);
            canvasMain.obj.Add(_facesAhead);
            // Each array is built from a single path, so its first effect stands for the rest.
            // This second PicturesAhead gets its list once, while _facesAhead gets a new one with
            // every pack.
            canvasMain.obj.Add<PicturesAhead>().Expect(stand, counterPack, rareIcon[0], setEffect[0], newIconEffect[0], newWindow.content, newEffectH, captureSR[0]);
        }

        private static BoosterEffect[] ForEachCard(string path) =>
            [.. Enumerable.Range(0, BoosterPack.CARDS).Select(_ => new BoosterEffect(path))];

        private static BoosterEffect Attach(string name, ObjectWrapper? parent) => new(BASE_PATH + name, parent);

        /// <summary>
        /// Needs SetPackage to have run. The inner name is fixed, whatever package id was chosen,
        /// so it has to exist below the mount for every pack.
        /// </summary>
        private ObjectWrapper PartOfPack(string name) => packages.Need<ObjectWrapper>("Bst_Pack_00001000").Need<ObjectWrapper>(name);

        private void SetPackage(int id)
        {
            canvasMain.AddChild(packages = new($"{BASE_PATH}Bst_Pack_{id:D8}"));
            // The id is kept as eight digits, 12 as "00000012", because ChangeTexture puts it into
            // a texture path and takes "00000000" to mean that there is no golden form.
            packages.SetPackageID($"{id:D8}");
            packages.SetCanvas(canvasMain);
            packages.SetHomeLayout(homeLayout);
            var canvas = canvasMain.obj.Get<UiCanvas>()!;
            canvas.Camera = packages.GetCamera().Need<ObjectWrapper>("UICamera").obj.Get<WorldCamera>();
            // Without a camera the canvas was fitted to the window; from now on its unit is that of the world.
            canvasMain.SetScale(1);
        }

        private void SetEmblem(int id)
        {
            idEmblem = id;
            (emblemFront, emblemBack) = (EmblemAt("mtp_Emblem_0001"), EmblemAt("mtp_Emblem_0002"));

            ObjectWrapper EmblemAt(string part)
            {
                var emblem = new ObjectWrapper($"{BASE_PATH}Bst_Emblem_{id:D8}");
                // Hung on after the pack has collected its parts, so the pack's own Play does not
                // reach the emblem; CutPackage plays both emblems itself.
                PartOfPack(part).AddChild(emblem);
                emblem.Stop();
                return emblem;
            }
        }

        private void SetEffects(int auraId, int characterId)
        {
            var (body, tear) = (PartOfPack("srt_Pack_0010"), PartOfPack("mtp_0001"));
            (chanceEffect, chanceBIGEffect) = (Character(characterId), Character(BigCharacter));
            // Hangs on the front emblem and carries arrowEffect in turn, so whoever destroys that
            // emblem must detach this first.
            guideEffect = Attach("Eff_BstPack_00001100_GuideTap", emblemFront);
            slashEffect = Attach("Eff_BstPack_00002000_Slash", tear);
            cutEffect = Attach("Eff_Bst_00001100_Decision", tear);
            cardEffect = Attach("Eff_BstCard_00001000_In", packages[0].Carrier);
            // Made without Attach, which would put BASE_PATH in front of the caption's path.
            arrowEffect = new(Captions + "Cap_BP_00002110_Tap", guideEffect);
            arrowEffect.SetPosY(360);
            outlineEffect = Attach("Eff_BstPack_00003000_Outline", body);
            chainEffect = Attach("Eff_BstChain_0001000_Spark", body);
            (auraEffect, auraLastEffect) = (Aura(auraId), Aura(auraId + LastAuraOffset));
            newWindow.SetParent(canvasMain.GetTransform(), false);
            newWindow.Hide();

            BoosterEffect Aura(int id) => Attach($"Eff_BstAncient_{id:D8}_Aura", stand);

            BoosterEffect Character(int id)
            {
                var character = Attach($"Eff_Bst_{id:D8}_ChanceChr", canvasMain);
                character.SetPosY(1500);
                return character;
            }
        }

        /// <summary>Has the pictures of the cards fetched before they are dealt, so that none stops in mid-flight.</summary>
        private void ExpectFaces()
        {
            if (indexPackage + 1 < packageNum)
            {
                // The first card of the following pack: with three packs and indexPackage 0 this
                // is getCard[1][0]. On the last pack there is none, and the index would run past
                // the list.
                _nextFace.SetCard(getCard[indexPackage + 1][0]);
            }

            // Reads the faces after FillPack has given them their cards; called earlier, it would
            // ask for the pictures of the previous pack.
            var faces = Enumerable.Range(0, BoosterPack.CARDS).Select(slot => packages[slot].Face).Append(_nextFace);
            _facesAhead.Expect(faces.Select(static face => face.Need<View>("Front").content));
        }

        /// <summary>Gilds the pack and seals it anew.</summary>
        private void ChangePackageTexture()
        {
            // Taken off first, so that it and the arrow on it outlive the emblem; they are hung on
            // the new front emblem at the end.
            guideEffect.Detach();
            emblemFront.Destroy();
            emblemBack.Destroy();
            SetEmblem(idEmblem);
            packages.ChangeTexture();
            emblemFront.AddChild(guideEffect);
        }
    }
}
