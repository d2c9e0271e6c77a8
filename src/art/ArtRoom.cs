namespace Veylorn.Art;

/// <summary>
/// The art of one feature: its painters, and the names under which the server offers their work. Every class that derives
/// from this one is found by itself, and its rules come before the common ones.
/// </summary>
abstract class ArtRoom
{
    public static IReadOnlyList<ArtRoom> All { get; } =
    [
        .. typeof(ArtRoom).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(ArtRoom)) && !type.IsAbstract)
            .OrderBy(static type => type.Name, StringComparer.Ordinal).Select(static type => (ArtRoom)Activator.CreateInstance(type)!),
    ];

    public virtual SpriteRule[] Sprites => [];

    /// <summary>Those that travel in bundles say under which names, with <see cref="PictureRule.Served"/>.</summary>
    public virtual PictureRule[] Pictures => [];
}
