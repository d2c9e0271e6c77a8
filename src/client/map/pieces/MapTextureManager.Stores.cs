/*
 * Loads pictures and remembers them by name. A Family holds many at a time and a Slot just one;
 * both hand their wishes to Request, which answers through a callback. Since answers may come
 * late, each callback first checks that its name is still wanted.
 */
namespace Veylorn;

// What is wanted and what has arrived. A load always ends: what can't be had comes as the game's own picture or a plain one.
public sealed partial class MapTextureManager
{
    readonly record struct Wish(string Folder, string Name);

    static void Request(Wish wish, AssetBundleManager.ePriority priority, Action<Texture?> arrived)
    {
        // Built-in pictures answer before Request returns, so callers must note the name
        // beforehand.
        if (BuiltInIcons.Contains(wish.Name))
            arrived(Resources.Load<Texture>("2D/Texture/Map/" + wish.Name));
        else
            AssetBundleManager.Get().LoadRequest(typeof(Texture), "Bundle/" + wish.Folder, wish.Name, priority, (_, asset) => arrived(asset.assetObject as Texture));
    }

    sealed class Family
    {
        /// <summary>Null while the picture is on its way.</summary>
        readonly Dictionary<string, Texture?> _wanted = [];

        /// <summary>
        /// Also true while the load runs and after one that brought no texture, unlike Find.
        /// </summary>
        public bool Wants(string name) => _wanted.ContainsKey(name);
        public Texture? Find(string name) => _wanted.GetValueOrDefault(name);
        public void Clear() => _wanted.Clear();

        /// <summary>Wishes with nothing new among them leave all as it is.</summary>
        public void Replace(IEnumerable<Wish> wishes)
        {
            var all = wishes.ToList();
            // An empty list passes this test too, so it removes nothing.
            if (all.TrueForAll(wish => Wants(wish.Name)))
                return;
            // The copy is needed because the loop removes from the dictionary it is taken from.
            foreach (var name in _wanted.Keys.Except(all.Select(wish => wish.Name)).ToList())
                _wanted.Remove(name);
            Add(all);
        }

        public void Add(IEnumerable<Wish> wishes, AssetBundleManager.ePriority priority = AssetBundleManager.ePriority.Normal)
        {
            // TryAdd notes the name before the request and skips duplicates, so a name already
            // held isn't loaded again.
            foreach (var wish in wishes)
                if (!wish.Name.IsNullOrEmpty() && _wanted.TryAdd(wish.Name, null))
                    Request(wish, priority, texture =>
                    {
                        if (Wants(wish.Name))
                            _wanted[wish.Name] = texture;
                    });
        }
    }

    sealed class Slot(string folder)
    {
        string _name = "";

        public Texture? Texture { get; private set; }

        public void Clear() => Texture = null;

        public void Load(string name)
        {
            if (Texture?.Name == name)
                return;
            (_name, Texture) = (name, null);
            Request(new(folder, name), AssetBundleManager.ePriority.Normal, texture =>
            {
                // A later Load has changed _name, so the answer to an earlier one is dropped.
                if (_name == name)
                    Texture = texture;
            });
        }
    }
}
