/*
 * Deals out motions like a shuffled deck: Next walks through _randTable and shuffles it again when
 * it is used up. The entries are slots, which count from home_01 and also index _voiceNames.
 * OfFavorite adds slots and voices by the character's affection.
 */
using static Veylorn.VignetteMotionData;

namespace Veylorn;

/// <summary>The motions that a vignette's character knows, each once in a round. A favourite learns more with affection, and then speaks.</summary>
public sealed class VignetteMotions
{
    const int FirstOfFavor = (int)HomeMotionType.Favor_01;

    readonly string[] _voiceNames = ["", "", "", "", "", ""];
    int[] _randTable = [0, 1, 2];
    /// <summary>
    /// Beyond any table, so that the first call of Next shuffles.
    /// </summary>
    int _playIdx = int.MaxValue;

    public static VignetteMotions OfFavorite(int cid)
    {
        var motions = new VignetteMotions();
        if (DataManager.chara.get(cid) is not { } chara || DataManager.vignette.masterData?.GetVignetteMotionData(chara.vmotionid) is not { } set)
            return motions;
        var level = DataManager.charaFavorLv.GetCharaFavorLv(cid);
        (string Clip, int Level)[] earned = [(set.home_01, daCharaFavorLv.VIGNETTE_LV1), (set.home_02, daCharaFavorLv.VIGNETTE_LV2), (set.home_03, daCharaFavorLv.VIGNETTE_LV3)];
        // A favour motion joins only if its clip is named and its level reached. The base slots 0
        // to 2 are there regardless.
        motions._randTable = [0, 1, 2, .. earned.Index().Where(slot => slot.Item.Clip.Length > 0 && level >= slot.Item.Level).Select(slot => FirstOfFavor + slot.Index)];
        // Voices need the first favour motion. They are given from slot 0 up to the first slot
        // missing in the table, so a motion after a gap stays silent.
        if (chara.v_voice > 0 && motions._randTable.Contains(FirstOfFavor))
            for (var slot = 0; motions._randTable.Contains(slot); slot++)
                motions._voiceNames[slot] = set.GetHomeVoice((HomeMotionType)slot, cid);
        // A line that isn't on the disk when its motion begins stays unspoken.
        foreach (var voice in motions._voiceNames.Where(name => name.Length > 0))
            AssetBundleManager.Get().LoadRequest(typeof(AudioClip), "Bundle/Voice", voice, ignoreErr: true);
        return motions;
    }

    public (VignetteCharaModel.MOTION Motion, string Voice) Next()
    {
        if (_playIdx >= _randTable.Length)
        {
            Rng.Shuffle(_randTable);
            _playIdx = 0;
        }
        var slot = _randTable[_playIdx++];
        // Slot 2 gives home_03 and the voice at index 2; an empty name means no voice.
        return (VignetteCharaModel.MOTION.home_01 + slot, _voiceNames[slot]);
    }
}
