using Engine;

namespace Client;

/// <summary>
/// An installer with a list of objects that exist already. Each is bound as itself and in the roles that it has; the order of
/// the list is also the order of the roles.
/// </summary>
public abstract class CComponentInstaller : Installer
{
    private static readonly Type[] usedInterfaces = [typeof(ILateTickable), typeof(ITickable), typeof(IDisposable), typeof(IInitializable)];

    public override void InstallBindings() => BindAll();

    protected abstract List<object> GetObjectsToBind();

    protected void BindAll()
    {
        var objects = GetObjectsToBind();
        for (var i = 0; i < objects.Count; i++)
        {
            var type = objects[i].GetType();
            var roles = Array.FindAll(usedInterfaces, role => role.IsAssignableFrom(type));
            Container.Bind([type, .. roles]).Given(objects[i]);
            if (roles.Length > 0)
                Container.SetOrder(type, i);
            Container.QueueForInject(objects[i]);
        }
    }
}
