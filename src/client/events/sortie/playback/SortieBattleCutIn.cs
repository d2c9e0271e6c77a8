/*
 * Plays the picture, name and voice of a character who joins the chain. Initialize must come
 * first: it clones the small template into each slot and keeps the test for special steps.
 * PlayCutIn then waits for its delay and for the picture to load, fills the chosen slot and holds
 * until the clip ends. ForceStop hides the whole component when the battle is skipped.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Shows who joins the chain: a face in one of the small slots, or the whole figure at a special step.</summary>
public sealed class SortieBattleCutIn : Component
{
    sealed class CutinData(SceneObject root)
    {
        public readonly ClipPlayer _anim = root.Get<ClipPlayer>()!;
        readonly Picture _charaTexture = root.Find("Texture")!.Get<Picture>()!;
        readonly Label _textLabel = root.Find("Label")!.Get<Label>()!;
        readonly Label? _favorLvLabelFront = root.Find("FavorLvLabelFront")?.Get<Label>();
        readonly SceneObject _bonusIconRoot = root.Find("BonusIconRoot")!;

        public void Show(SortieCharaInfo chara, Texture picture)
        {
            (root.Active, _charaTexture.Texture, _textLabel.Text, _bonusIconRoot.Active) = (true, picture, chara.name, chara.cardInfo.limit_break > 0);
            _favorLvLabelFront?.Text = $"{chara.favorLv}";
            _anim.Restart(_anim.Default);
        }
    }

    [Ui] SceneObject _largeCutin, _originalSmallCutin;
    [Ui] SceneObject[] _smallCutinRootCandList;

    CharaTexManager _texManager = null!;
    SeqSortie.IsSpChain IsSpChain = null!;
    CutinData[] _smallCutinDataList = [];
    CutinData _largeCutinData = null!;
    SePlayer.SEPoolCtrl? _currentVoice;
    int _chainNumMax;
    /// <summary>
    /// Set only once the picture is on show, so IsCutInEnd also answers true while PlayCutIn still
    /// waits for its delay or its texture.
    /// </summary>
    bool _isCutInPlaying;

    public bool IsCutInEnd() => !_isCutInPlaying;

    public void Initialize(CharaTexManager texManager, int chainNumMax, SeqSortie.IsSpChain isSpChain)
    {
        (_texManager, _chainNumMax, IsSpChain, _largeCutinData) = (texManager, chainNumMax, isSpChain, new(_largeCutin));
        _smallCutinDataList = Array.ConvertAll(_smallCutinRootCandList, slot => new CutinData(_originalSmallCutin.Clone(slot)));
        // The template may go only after the slots have their clones.
        _originalSmallCutin.Destroy();
    }

    public IEnumerator PlayCutIn(SortieCharaInfo sortieCharaInfo, int chainNum, float delay)
    {
        var isSpecial = IsSpChain(chainNum, _chainNumMax);
        var kind = isSpecial ? CharaTexManager.TextureType.Body : CharaTexManager.TextureType.Face;
        yield return Wait.Seconds(delay);
        yield return Wait.For(() => _texManager.GetTexture(kind, sortieCharaInfo.cid) is not null);
        // Chain steps count from 1 and go round the slots: with four slots, step 6 takes index 1.
        // Special steps use up a number too, so their slot is passed over.
        var cutin = isSpecial ? _largeCutinData : _smallCutinDataList[(chainNum - 1) % _smallCutinDataList.Length];
        cutin.Show(sortieCharaInfo, _texManager.GetTexture(kind, sortieCharaInfo.cid)!);
        if (isSpecial && sortieCharaInfo.cutinVoice is { } voice)
            PlayVoice(voice);
        _isCutInPlaying = true;
        yield return Wait.For(() => !cutin._anim.IsPlaying());
        _isCutInPlaying = cutin._anim.Object.Active = false;
    }

    public void ForceStop() => Object.Active = _isCutInPlaying = false;

    public void PlayVoice(string resourceName)
    {
        // A slot that is kept would never come free again.
        StopVoice();
        _currentVoice = SoundManager.GetSePlayer().PlayVoice(resourceName, Vector3.Zero, 1);
        // Without automatic release the voice keeps its place after it has ended, so StopVoice
        // must hand it back.
        _currentVoice?.bAutoDestroy = false;
    }

    public void StopVoice()
    {
        _currentVoice?.ReqDestroy();
        // Forgotten, so that a second stop does not release it again.
        _currentVoice = null;
    }

    protected override void OnDestroy() => StopVoice();
}
