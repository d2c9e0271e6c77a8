namespace Veylorn;

/// <summary>A hero who walks on the spot, beside a place or on the story's chart.</summary>
public sealed class PanelV3CharaIcon : Component
{
    const int Steps = 4, BaseDepth = 300;

    [Ui] SpriteStrip _sprite;
    [Ui] SceneObject _nullActive;

    public int hero_id { get; set; }

    /// <param name="effect">The hero whose quest was played last is marked.</param>
    public void Initialize(SceneObject? owner, int type, bool effect, int depth)
    {
        hero_id = type;
        SetCharaID(daQuest.GetHeroCharaID(type));
        SetDepth(depth);
        _nullActive.Active = effect && DataManager.quest.findDigest(LocalSettings.GetInt("LastMainQuest"))?.hero == type;
    }

    public void SetCharaID(int chara_id) => _sprite.Frames = [.. Enumerable.Range(1, Steps).Select(step => $"Home_{chara_id:D4}_walk{step:D2}")];
    public void SetDepth(int depth) => _sprite.Depth = depth + BaseDepth;
    public void SetLayer(int layerNo) => Object.SetLayer(layerNo);
}
