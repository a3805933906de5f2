/*
 * Loads scenes directly or in the background, and finds children by name.
 */
namespace Ferrowind;

public static partial class Utility
{
    public static void LoadScene(string sceneName, bool asyncLoad)
    {
        if (asyncLoad) World.Current.Scenes.LoadInBackground(sceneName);
        else World.Current.Scenes.Load(sceneName);
    }

    /// The last child of that name.
    public static SceneObject? GetChildOfName(Transform? parentTransform, string childName)
    {
        if (parentTransform == null) return null;
        // Looks at direct children only, from the last to the first; case counts in the name.
        for (int i = parentTransform.Count - 1; i >= 0; i--)
            if (parentTransform[i].Object.Name == childName) return parentTransform[i].Object;
        return null;
    }
}
